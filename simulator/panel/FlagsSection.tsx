import { type FormEvent, useState } from 'react';
import { hasDeveloperTools } from '@/simulator/hasDeveloperTools';
import { usePhone } from '@/simulator/usePhone';
import { Button, Field, Pick, Section } from './controls';

const settings = [
  ['built', 'As built'],
  ['on', 'On'],
  ['off', 'Off'],
] as const;
type Setting = (typeof settings)[number][0];

export function FlagsSection() {
  const { phone, state, page } = usePhone();
  const [added, setAdded] = useState<string[]>(['DARK_MODE']);
  const [name, setName] = useState('');

  const { flags } = page;
  const shown = [...new Set([...added, ...Object.keys(flags)])].sort();
  const settingOf = (flag: string): Setting => (flag in flags ? (flags[flag] ? 'on' : 'off') : 'built');
  const set = (flag: string, setting: Setting) => {
    const { [flag]: _, ...others } = flags;
    phone.set({ flags: setting === 'built' ? others : { ...others, [flag]: setting === 'on' } });
  };
  const add = (event: FormEvent) => {
    event.preventDefault();
    setAdded([...added, name.trim().toUpperCase()]);
    setName('');
  };

  return (
    <Section
      title="Flags"
      hint={
        hasDeveloperTools(state)
          ? 'A change restarts the app.'
          : 'Only development and CAT builds heed these.'
      }
    >
      {shown.map(flag => (
        <Pick
          key={flag}
          label={flag}
          value={settingOf(flag)}
          options={settings}
          onChange={setting => set(flag, setting)}
        />
      ))}
      <form onSubmit={add} className="inline">
        <Field label="Another flag" value={name} placeholder="VIDEO_PLAYER" onChange={setName} />
        <Button isDisabled={!name.trim()}>Add</Button>
      </form>
    </Section>
  );
}
