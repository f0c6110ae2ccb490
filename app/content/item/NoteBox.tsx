// Text field for the user's note on an item. Saves on blur and when the screen is left.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { Text, TextInput } from '@/platform/ui/text';

const notes = new NotesUserData();

export function NoteBox({ uuid }: { uuid: string }) {
  const { text, background } = useTheme().themeColors;
  const [written, setWritten] = useState('');
  const [status, setStatus] = useState<'reading' | 'open' | 'unreadable' | 'unsaved'>('reading');
  /** Absent until it has been read: what nobody has seen must never be written over. */
  const stored = useRef<string>(undefined);

  useEffect(() => {
    notes.get(uuid).then(rows => {
      stored.current = rows && (rows[0]?.text ?? '');
      setWritten(stored.current ?? '');
      setStatus(rows ? 'open' : 'unreadable');
    });
  }, [uuid]);

  const save = useEffectEvent(() => keep(written));
  useEffect(() => () => void save(), []);

  async function keep(latest: string) {
    const before = stored.current;
    if (before === undefined || before === latest) return;
    stored.current = latest;
    const isSaved = await notes.update({ uuid, text: latest });
    if (!isSaved) stored.current = before;
    setStatus(isSaved ? 'open' : 'unsaved');
  }

  const color = { color: text.primary };
  if (status === 'unreadable') return <Text style={[styles.notice, color]}>Your notes can't be read.</Text>;
  return (
    <>
      <TextInput
        accessibilityLabel="Notes"
        placeholder="Tap to add notes"
        placeholderTextColor={text.placeholder}
        editable={status !== 'reading'}
        multiline
        value={written}
        onChangeText={setWritten}
        onBlur={() => keep(written)}
        style={[styles.field, color, { backgroundColor: background.card }]}
      />
      {status === 'unsaved' && (
        <Text style={[styles.notice, { color: text.error }]}>Your notes couldn't be saved.</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  notice: { marginTop: 12, marginHorizontal: 24, textAlign: 'center' },
  field: {
    minHeight: 120,
    marginTop: 32,
    marginHorizontal: 24,
    padding: 12,
    borderRadius: 8,
    fontSize: Fonts.size.normal,
    textAlignVertical: 'top',
  },
});
