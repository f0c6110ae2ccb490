// Single-choice control. When collapsed, it shows only the selected option until pressed.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLook } from './look';
import { Row } from './Row';

interface Props {
  label: string;
  choices: readonly string[];
  value: string;
  onChoose(choice: string): void;
  isFolded?: boolean;
}

export function Choices({ label, choices, value, onChoose, isFolded = false }: Props) {
  const look = useLook();
  // A folded control starts closed, an unfolded one open. The prop is read here just for the first
  // render.
  const [isOpen, setIsOpen] = useState(!isFolded);
  if (!isOpen) {
    // The value may be empty, as when a knob's initial value matches none of its choices; a dash
    // then keeps the row from looking blank.
    return (
      <Row isFramed aria-label={`${label}: ${value}`} label={value || '–'} onPress={() => setIsOpen(true)} />
    );
  }
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.choices, { borderColor: look.edge, backgroundColor: look.field }]}
    >
      {choices.map(choice => (
        <Row
          key={choice}
          role="radio"
          aria-checked={choice === value}
          isChosen={choice === value}
          label={choice}
          onPress={() => {
            onChoose(choice);
            // A folded control closes after the choice, while an unfolded one sets the state it
            // already has and stays open.
            setIsOpen(!isFolded);
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  choices: { padding: 3, borderWidth: 1, borderRadius: 12 },
});
