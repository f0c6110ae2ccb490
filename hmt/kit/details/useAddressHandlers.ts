import { useErrorNotification, useSuccessNotification } from '@/hmt/core/store/notification';
import { isIos } from '@/hmt/kit/style/platform';
import { clipboard } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { type Address, filterJoin, formatAddressParts } from './address';

const getDirectionsUrl = (destination: string) =>
  isIos()
    ? `https://maps.apple.com/?daddr=${encodeURIComponent(destination)}`
    : `https://www.google.com/maps/dir/?api=1&destination=${encodeURIComponent(destination)}`;

/** An address as text, and what a user can do with it. */
export function useAddressHandlers(address: Address, locationName?: string | null) {
  const showSuccess = useSuccessNotification();
  const showError = useErrorNotification();
  const { name, firstLine, secondLine } = formatAddressParts(address, locationName);
  const fullLine = filterJoin(', ', [firstLine, secondLine]);
  const destination = fullLine || name;

  const openMap = () => {
    if (!destination) return;
    links.open(getDirectionsUrl(destination)).catch(() => showError('The map could not be opened.'));
  };
  const copyToClipboard = () => {
    clipboard.setString(filterJoin('\r\n', [name, fullLine])).then(
      () => showSuccess('Address copied!'),
      () => showError('The address could not be copied.'),
    );
  };
  return { name, firstLine, secondLine, canOpenMap: Boolean(destination), openMap, copyToClipboard };
}
