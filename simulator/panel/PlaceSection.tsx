/*
 * Chooses where the phone says it is, and whether the app may know it. The list offers fixed
 * places by name; the name is worked out from the coordinates in the phone's state, and a choice
 * is turned back into coordinates.
 */
import { locationPermission } from '@/platform/permissions/names';
import type { PhoneState } from '@/platform/simulated/state';
import { usePhone } from '@/simulator/usePhone';
import { Pick, Section } from './controls';
import { PermissionChoice } from './PermissionChoice';

const places: Record<string, PhoneState['place']> = {
  'Your own': undefined,
  'Lighthouse, Harbour': { latitude: 44.1462, longitude: -64.541 },
  'Lighthouse, Hillside': { latitude: 44.1538, longitude: -64.5527 },
  'Far from any church': { latitude: 0, longitude: -30 },
};

/**
 * Compares coordinates, not objects. An undefined place has undefined for both, so it matches
 * "Your own".
 */
const isAt = (place: PhoneState['place']) => (name: string) =>
  places[name]?.latitude === place?.latitude && places[name]?.longitude === place?.longitude;

export function PlaceSection() {
  const { phone, state } = usePhone();
  const names = Object.keys(places);
  // A place with other coordinates is called "Elsewhere" and joins the options below; the Set
  // keeps a known name from being listed twice.
  const current = names.find(isAt(state.place)) ?? 'Elsewhere';
  return (
    <Section title="Where it is">
      <Pick
        label="Place"
        value={current}
        options={[...new Set([...names, current])].map(name => [name, name])}
        onChange={name => phone.answer({ place: places[name] })}
      />
      <PermissionChoice label="The app may know" name={locationPermission} />
    </Section>
  );
}
