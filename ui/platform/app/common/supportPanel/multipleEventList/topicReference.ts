type Id = string | number;

/** Names a topic, which a trigger and an event make together. */
export interface TopicReference {
  triggerId?: Id;
  id?: Id;
}

/** Ids come as numbers from one place and as texts from another. */
export const isSameId = (id?: Id) => (other?: Id) => String(id) === String(other);

export const isSameTopic = (one: TopicReference, other: TopicReference) =>
  isSameId(one.id)(other.id) && isSameId(one.triggerId)(other.triggerId);

/** For lists that React draws. */
export const toTopicKey = ({ triggerId, id }: TopicReference) => `${triggerId}/${id}`;
