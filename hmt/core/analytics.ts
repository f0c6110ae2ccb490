// Analytics senders, one for each area of the module.
import { useEffect } from 'react';
import { AppConfig, type SendAnalyticsEvent } from './host/AppConfig';

function createSender(area: string) {
  /** The name for kit components that send their own event on press. */
  const prefix = (name: string) => `${area}.${name}`;
  const sendEvent: SendAnalyticsEvent = (name, ...details) =>
    AppConfig.sendAnalyticsEvent(prefix(name), ...details);

  /** Sends the event on mount, and again when its name or entity changes. */
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each area, at module level
  const useEventEffect: SendAnalyticsEvent = (name, entityId, attributes, metrics) => {
    // biome-ignore lint/correctness/useExhaustiveDependencies: new attributes alone are no new event.
    useEffect(() => sendEvent(name, entityId, attributes, metrics), [name, entityId]);
  };
  return { prefix, sendEvent, useEffect: useEventEffect };
}

export const checkinAnalytics = createSender('CheckIn');
export const groupsAnalytics = createSender('Groups');
export const groupMembersAnalytics = createSender('Groups.Members');
export const groupMessagesAnalytics = createSender('Groups.Messages');
export const groupNeedsAnalytics = createSender('Groups.Needs');
export const groupEventsAnalytics = createSender('Groups.Events');
export const servingAnalytics = createSender('Serving');
export const publicNeedsAnalytics = createSender('PublicNeeds');
