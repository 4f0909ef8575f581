interface EndableEvent {
  preventDefault(): void;
  stopPropagation(): void;
}

/** A key that a search field has used means nothing to what is around it. */
export function endKey(event: EndableEvent) {
  event.preventDefault();
  event.stopPropagation();
}
