// Counts as texts.
import { pluralize } from '@/lib/pluralize';

/** Such as "2 ITEMS SELECTED". */
export const getSelectedText = (count: number): string =>
  `${count} ${pluralize('item', count).toUpperCase()} SELECTED`;

/** Such as "2 selected, 1 item available". */
export function getAvailabilityText(selected: number, available: number): string {
  const parts = [
    selected > 0 && `${selected} selected`,
    available > 0 && `${available} ${pluralize('item', available)} available`,
  ];
  return parts.filter(Boolean).join(', ');
}

/** For the alert before an item is removed from the selected ones. */
export const removeItemTexts = {
  title: 'Remove Item?',
  message: 'Are you sure you want to remove this item from your list?',
  confirmationText: 'Yes, Remove',
};
