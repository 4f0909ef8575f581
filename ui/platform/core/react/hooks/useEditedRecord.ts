import { useInsertionEffect, useRef, useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

interface EditedRecord<Record> {
  given: Record;
  record: Record;
  /** As the owner gave it. */
  isOwners: boolean;
  /** What the owner has heard of and hasn't given back yet: it may store that late. */
  awaited: readonly Record[];
}

/** A record that is edited here, and replaced whenever its owner has another one. */
export function useEditedRecord<Record>(given: Record) {
  const [state, setState] = useState<EditedRecord<Record>>({
    given,
    record: given,
    isOwners: true,
    awaited: [],
  });
  let current = state;
  if (!Object.is(given, state.given)) {
    // Owners give back what they hear of, be it as a copy.
    const place = state.awaited.findIndex((record) => deepEqual(record, given));
    const awaited = state.awaited.slice(place + 1);
    const isOther = place < 0 && !deepEqual(given, state.given);
    current = isOther
      ? { given, record: given, isOwners: true, awaited: [] }
      : { ...state, given, awaited };
    setState(current);
  }

  // Several changes may come before the next drawing.
  const newest = useRef(current.record);
  useInsertionEffect(() => {
    newest.current = current.record;
  });
  return {
    record: current.record,
    isOwners: current.isOwners,
    getNewest: () => newest.current,
    /** Makes a new record of the newest one, and returns it. */
    change(update: (old: Record) => Record) {
      const record = update(newest.current);
      newest.current = record;
      setState((old) => ({ ...old, record, isOwners: false, awaited: [...old.awaited, record] }));
      return record;
    },
  };
}
