// Error boundary for a section of the panel, so that one failure blanks neither the panel nor the phone.
import { Component, type ReactNode } from 'react';
import { Button, Section } from './controls';

interface State {
  failure?: string;
}

export class SectionBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ failure: String(error) });

  override render() {
    const { failure } = this.state;
    if (failure === undefined) return this.props.children;
    return (
      <Section title="This section failed" hint={failure}>
        <Button onPress={() => this.setState({ failure: undefined })}>Try again</Button>
      </Section>
    );
  }
}
