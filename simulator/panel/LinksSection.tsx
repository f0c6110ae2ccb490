/*
 * Hands a link to the simulated phone, either typed into a form or picked from a row of buttons.
 * The demo server is asked for the links in the row on demand; until it has answered, one button
 * that asks for them fills their place. Both ways end in phone.link.
 */
import { type FormEvent, useState } from 'react';
import { expo } from '@/app.json';
import type { DemoLink } from '@/server/content/demoLinks';
import { usePhone } from '@/simulator/usePhone';
import { Button, Field, Section } from './controls';

export function LinksSection() {
  const { phone } = usePhone();
  const [url, setUrl] = useState(`${expo.scheme}://lighthouse`);
  const [inside, setInside] = useState<DemoLink[]>();
  // Only when wanted: the services look through a whole church for them.
  const findInside = async () => {
    // A failed request gives undefined and an error status isn't ok, so either way the asking
    // button stays for another try. An empty list does replace it, since only undefined falls
    // through the ?? below.
    const answer = await fetch('/demo/links').catch(() => undefined);
    if (answer?.ok) setInside(await answer.json());
  };
  const open = (event: FormEvent) => {
    event.preventDefault();
    phone.link(url.trim());
  };
  return (
    <Section title="Open a link" hint="It also starts the app when that is closed.">
      <div className="buttons">
        {inside?.map(link => (
          <Button key={link.label} onPress={() => phone.link(link.url)}>
            {link.label}
          </Button>
        )) ?? <Button onPress={findInside}>Links into Lighthouse Church</Button>}
      </div>
      <form onSubmit={open} className="inline">
        <Field label="Link from outside the app" value={url} onChange={setUrl} />
        <Button isDisabled={!url.trim()}>Open</Button>
      </form>
    </Section>
  );
}
