import { useInsertionEffect, useRef, useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

interface EditedRecord<Record> {
  given: Record;
  record: Record;
  /** Whether the record is still as the component's props gave it. */
  isOwners: boolean;
  /** Changed records that the component has reported, but hasn't got back in its props yet. */
  awaited: readonly Record[];
}

/** Holds a record that a component edits. Another record in the component's props replaces it. */
export function useEditedRecord<Record>(given: Record) {
  const [state, setState] = useState<EditedRecord<Record>>({
    given,
    record: given,
    isOwners: true,
    awaited: [],
  });
  let current = state;
  if (!Object.is(given, state.given)) {
    // Finds the reported record that has come back in the component's props, sometimes as a copy.
    const place = state.awaited.findIndex((record) => deepEqual(record, given));
    const awaited = state.awaited.slice(place + 1);
    const isOther = place < 0 && !deepEqual(given, state.given);
    current = isOther
      ? { given, record: given, isOwners: true, awaited: [] }
      : { ...state, given, awaited };
    setState(current);
  }

  // Holds the latest record, since several changes may come before the next rendering.
  const newest = useRef(current.record);
  useInsertionEffect(() => {
    newest.current = current.record;
  });
  return {
    record: current.record,
    isOwners: current.isOwners,
    getNewest: () => newest.current,
    /** Replaces the record with a changed one, and returns that, so that the component can report it. */
    change(update: (old: Record) => Record) {
      const record = update(newest.current);
      newest.current = record;
      setState((old) => ({ ...old, record, isOwners: false, awaited: [...old.awaited, record] }));
      return record;
    },
  };
}
