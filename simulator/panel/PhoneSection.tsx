/*
 * Chooses which phone and which build of the app are simulated. Each control shows a value of the
 * phone's state and hands a change to phone.set, one setting at a time. Some controls depend on
 * others: the tester menu shows only if hasDeveloperTools accepts the state, and the content file
 * can be picked only for an app for one church.
 */
import { hasDeveloperTools } from '@/simulator/hasDeveloperTools';
import { usePhone } from '@/simulator/usePhone';
import { Button, Choice, Pick, Section, Switch } from './controls';

/**
 * Pairs of value and label, as Pick takes them. With "as const" the values keep their literal
 * types, so the build passed to phone.set isn't just any string.
 */
const builds = [
  ['.env', 'Development'],
  ['.env.cat', 'CAT, the test environment'],
  ['.env.sandbox', 'Sandbox'],
  ['.env.production', 'Production'],
] as const;

/**
 * The values are strings, not numbers, and go into state.capability as they are. Each label
 * between the newest and the oldest names what a shell of that level lacks.
 */
const capabilities = [
  ['21', '21, the newest'],
  ['20', '20, without video player'],
  ['18', '18, without PDF viewer'],
  ['17', '17, without dark mode'],
  ['16', '16, the oldest'],
] as const;

/** The files of Lighthouse that an app for one church can ship with. */
const contents = [
  ['1', '1, the usual one'],
  ['old', 'old, fewer columns'],
  ['odd', 'odd, damaged rows'],
  ['none', 'none, a web page'],
] as const;

/** The switches that the host can start the app with, each a JSON text. */
const launchSwitches = [
  ['noExternalLinks', 'Started without external links'],
  ['capturingScreenshot', 'Started to capture screenshots'],
] as const;

/**
 * The launch switches hold text, not booleans: one is on only if its argument is exactly 'true',
 * so a missing argument reads as off. Turning one off stores 'false' rather than removing it. The
 * other arguments are spread into the new object, as they would be lost otherwise.
 */
export function PhoneSection() {
  const { phone, state } = usePhone();
  return (
    <Section title="Phone and build" hint="A change restarts the app.">
      <Choice
        label="Phone"
        value={state.os}
        options={[
          ['android', 'Android'],
          ['ios', 'iPhone'],
        ]}
        onChange={os => phone.set({ os })}
      />
      <Choice
        label="Made for"
        value={state.isMultiTenant}
        options={[
          [true, 'Many churches'],
          [false, 'One church'],
        ]}
        onChange={isMultiTenant => phone.set({ isMultiTenant })}
      />
      <Pick label="Build" value={state.build} options={builds} onChange={build => phone.set({ build })} />
      {hasDeveloperTools(state) && (
        <>
          <p className="hint">Drag in from the phone's right edge to open the tester menu.</p>
          <div className="buttons">
            <Button onPress={phone.openTesterMenu}>Open tester menu</Button>
          </div>
        </>
      )}
      <Pick
        label="Shell capability"
        value={state.capability}
        options={capabilities}
        onChange={capability => phone.set({ capability })}
      />
      <Pick
        label="Content file"
        value={state.shippedContent}
        options={contents}
        isDisabled={state.isMultiTenant}
        onChange={shippedContent => phone.set({ shippedContent })}
      />
      {state.isMultiTenant && <p className="hint">Only an app for one church ships with content.</p>}
      {launchSwitches.map(([name, label]) => (
        <Switch
          key={name}
          label={label}
          isOn={state.launchArgs[name] === 'true'}
          onChange={isOn => phone.set({ launchArgs: { ...state.launchArgs, [name]: String(isOn) } })}
        />
      ))}
    </Section>
  );
}
