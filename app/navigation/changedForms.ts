// Knows the open forms, whose input is lost when a link closes their screen, or when new content remounts all screens.
import { useFormOnRoute } from '@/lib/hooks/useFormOnRoute';
import { showConfirmationAlert } from '@/platform/alert/dialogs';

interface OpenForm {
  isChanged(): boolean;
  /** The key of the route that shows it. */
  routeKey?: string;
}

const forms = new Set<OpenForm>();

/** Returns a function that removes the form. */
export function watchForm(isChanged: () => boolean, routeKey?: string): () => void {
  const form = { isChanged, routeKey };
  forms.add(form);
  return () => void forms.delete(form);
}

export const useWatchForm = (isChanged: () => boolean): void => useFormOnRoute(watchForm, isChanged);

/** Of all open forms, or of those on the routes that the filter lets through. */
export const isAnyFormChanged = (isRelevant = (_routeKey?: string) => true): boolean =>
  [...forms].some(({ isChanged, routeKey }) => isRelevant(routeKey) && isChanged());

let answer: Promise<boolean> | undefined;

/** Resolves to whether the user gives up what the forms hold. Whoever asks meanwhile gets the same answer. */
export function askToDiscard(): Promise<boolean> {
  answer ??= showConfirmationAlert({
    title: 'Discard changes?',
    message: "What you have entered isn't saved yet.",
    confirmationText: 'Discard',
    cancelStyle: 'cancel',
  }).finally(() => {
    answer = undefined;
  });
  return answer;
}
