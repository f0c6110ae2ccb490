import { type FormEvent, useState } from 'react';
import { expo } from '../../../app.json';
import { usePhone } from '../usePhone';
import { Button, Field, Section } from './controls';

export function LinksSection() {
  const { phone } = usePhone();
  const [url, setUrl] = useState(`${expo.scheme}://lighthouse`);
  const open = (event: FormEvent) => {
    event.preventDefault();
    phone.link(url.trim());
  };
  return (
    <Section title="Open a link">
      <form onSubmit={open} className="inline">
        <Field label="Link from outside the app" value={url} onChange={setUrl} />
        <Button isDisabled={!url.trim()}>Open</Button>
      </form>
    </Section>
  );
}
