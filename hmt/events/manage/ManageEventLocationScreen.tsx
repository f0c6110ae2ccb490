// Where an event takes place: at a campus, or anywhere else.
import { useState } from 'react';
import { groupEventsAnalytics } from '@/hmt/core/analytics';
import type { AddressDetails } from '@/hmt/core/apiTypes/eventRecords';
import type { AddressRecord, Campus } from '@/hmt/core/apiTypes/records';
import { getStatesForCountry } from '@/hmt/core/apiTypes/translated';
import { churchMetaSelectors, useChurchMeta } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { type EventFormValues, useEventField } from '@/hmt/events/form/eventFields';
import { useManageEventFormStatus } from '@/hmt/events/form/formStatus';
import { FormPickerField } from '@/hmt/kit/forms/FormPickerField';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { PickerField } from '@/hmt/kit/pickers/PickerField';
import { Box } from '@/hmt/kit/primitives/Box';
import { Collapsible } from '@/hmt/kit/primitives/Collapsible';
import { useForm } from '@/lib/forms/hooks';
import { AddressSearchField } from './AddressAutocompleteInput';
import { ManageEventFormLayout } from './ManageEventFormLayout';

type Location = AddressDetails & { name: string };

const CUSTOM = 0;
const customLocation = { id: CUSTOM, label: 'Custom Location' };
const nowhere: Location = { name: '', street: '', city: '', state: '', zip: '' };
const parts = Object.keys(nowhere) as (keyof Location)[];

const toLocation = (name: string, address: Partial<AddressRecord> | null): Location => ({
  name,
  street: address?.street ?? '',
  city: address?.city ?? '',
  state: address?.state ?? '',
  zip: address?.zip ?? '',
});

const toFields = ({ name, street, city, state, zip }: Location) => ({
  locationName: name,
  locationStreet: street,
  locationCity: city,
  locationState: state,
  locationZip: zip,
});

function useLocation(): Location {
  return {
    name: useEventField('locationName').value,
    street: useEventField('locationStreet').value,
    city: useEventField('locationCity').value,
    state: useEventField('locationState').value,
    zip: useEventField('locationZip').value,
  };
}

/** The campus that a location is, or 0; nothing for an empty location. */
function findChoice(location: Location, campuses: readonly Campus[]): number | null {
  if (parts.every(part => !location[part])) return null;
  const match = campuses.find(({ name, address }) => {
    const ofCampus = toLocation(name, address);
    return parts.every(part => ofCampus[part] === location[part]);
  });
  return match?.id ?? CUSTOM;
}

export function ManageEventLocationScreen() {
  const campuses = useChurchMeta('campuses');
  const location = useLocation();
  const { setValue } = useForm<EventFormValues>();
  const [{ eventId }] = useManageEventFormStatus();
  const [choice, setChoice] = useState(() => findChoice(location, campuses));

  const write = (next: Location, nextChoice: number | null) => {
    for (const [name, value] of Object.entries(toFields(next))) void setValue(name, value);
    setChoice(nextChoice);
  };
  const choose = (id: number) => {
    const campus = campuses.find(it => it.id === id);
    write(campus ? toLocation(campus.name, campus.address) : nowhere, id);
    const State = campus?.name ?? customLocation.label;
    groupEventsAnalytics.sendEvent('ManageEventLocationSelection', eventId, { State });
  };
  const clearButton = <HeaderFlatButton onPress={() => write(nowhere, null)} text="Clear" />;
  return (
    <ManageEventFormLayout header={<ScreenHeader rightActions={clearButton} title="Add Location" />}>
      <PickerField
        items={[customLocation, ...campuses]}
        label="Event Location"
        onChange={choose}
        placeholder="Select Location"
        value={choice}
        variant="box"
      />
      <Collapsible isVisible={choice !== null || parts.some(part => location[part])} style={spaced}>
        <FormTextInput
          label="Location Nickname"
          name="locationName"
          placeholder="Enter Nickname"
          variant="box"
        />
        <AddressSearchField
          label="Street Address"
          name="locationStreet"
          onAddressSelected={address => write(toLocation(location.name, address), CUSTOM)}
          placeholder="Enter Street Address"
          variant="box"
        />
        <FormTextInput label="City" name="locationCity" placeholder="Enter City" variant="box" />
        <Box horizontal style={row}>
          <Box flex>
            <StateField />
          </Box>
          <Box flex>
            <FormTextInput
              label="Postal Code"
              name="locationZip"
              placeholder="Enter Postal Code"
              variant="box"
            />
          </Box>
        </Box>
      </Collapsible>
    </ManageEventFormLayout>
  );
}

const spaced = { gap: 24 };
const row = { gap: 16 };

/** A list for addresses in the campus's country; one from elsewhere stays as it is. */
function StateField() {
  const { value: groupId } = useEventField('groupId');
  const campus = useModuleSelector(churchMetaSelectors.groupCampusSelector(groupId));
  const { value: state } = useEventField('locationState');
  const states = Object.entries(getStatesForCountry(campus?.country ?? 'US'));
  const items = states.map(([label, id]) => ({ id, label }));
  if (state && !items.some(({ id }) => id === state)) {
    return <FormTextInput label="State" name="locationState" variant="box" />;
  }
  return (
    <FormPickerField
      items={items}
      label="State"
      name="locationState"
      placeholder="Select State"
      variant="box"
    />
  );
}
