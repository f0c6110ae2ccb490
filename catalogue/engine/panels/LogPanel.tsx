// Panel with the logged action calls and their arguments, newest first.
import { StyleSheet, Text, View } from 'react-native';
import type { Session } from '@/catalogue/engine/session';
import { useSession } from '@/catalogue/engine/useSession';
import { useLook } from './look';
import { Row } from './Row';

/**
 * Subscribes to the session's log and draws it in stored order: `write` puts each new entry in
 * front and keeps at most 100, so nothing is sorted here. An empty log shows a hint, a filled one
 * the button that clears it. `clearLog` can be passed on by itself because the session's functions
 * close over their state and don't use `this`.
 */
export function LogPanel({ session }: { session: Session }) {
  const log = useSession(session, 'log');
  const look = useLook();
  return (
    <View role="region" aria-label="Log" style={styles.panel}>
      {log.length === 0 && (
        <Text style={[styles.entry, { color: look.quiet }]}>Calls show up here when they happen.</Text>
      )}
      <View role="log" aria-label="Calls">
        {log.map(({ id, name, args }) => (
          <Text key={id} style={[styles.entry, { color: look.text }]}>
            {name}
            <Text style={{ color: look.quiet }}>{args.length > 0 && ` ${args.join(', ')}`}</Text>
          </Text>
        ))}
      </View>
      {log.length > 0 && <Row isFramed label="Clear log" onPress={session.clearLog} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 12, gap: 8 },
  entry: { fontSize: 14, lineHeight: 20, paddingVertical: 4 },
});
