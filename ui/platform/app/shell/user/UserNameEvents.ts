import {
  type NAME_EVENTS,
  type NameChange,
  personEvents,
} from '../../../components/people/personEvents';

type NameEvent = (typeof NAME_EVENTS)[number];
type Handler = (change: NameChange) => void;

/** Events for changed names of people. Pictures listen, too, since they can show the initials. */
export const UserNameEvents = {
  subscribe(event: NameEvent, handler: Handler) {
    personEvents.subscribe(event, handler);
  },

  unsubscribe(event: NameEvent, handler: Handler) {
    personEvents.unsubscribe(event, handler);
  },

  publish(event: NameEvent, change: NameChange) {
    personEvents.publish(event, change);
  },
};
