type Id = string | number;

export interface TopicReference {
  triggerId?: Id;
  id?: Id;
}

/** Compares ids as texts, since some sources send them as numbers and others as texts. */
export const isSameId = (id?: Id) => (other?: Id) => String(id) === String(other);

export const isSameTopic = (one: TopicReference, other: TopicReference) =>
  isSameId(one.id)(other.id) && isSameId(one.triggerId)(other.triggerId);

/** The key of a help topic in a rendered list. */
export const toTopicKey = ({ triggerId, id }: TopicReference) => `${triggerId}/${id}`;
