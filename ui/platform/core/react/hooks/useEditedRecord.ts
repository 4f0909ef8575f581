import { useInsertionEffect, useRef, useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

interface EditedRecord<Record> {
  given: Record;
  record: Record;
  /** As the owner gave it. */
  isOwners: boolean;
}

/** A record that is edited here, and replaced whenever its owner has another one. */
export function useEditedRecord<Record>(given: Record) {
  const [state, setState] = useState<EditedRecord<Record>>({
    given,
    record: given,
    isOwners: true,
  });
  let current = state;
  if (!Object.is(given, state.given)) {
    // Owners give back what they hear of, be it as a copy.
    const isOther = !deepEqual(given, state.given) && !deepEqual(given, state.record);
    current = isOther ? { given, record: given, isOwners: true } : { ...state, given };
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
      setState((old) => ({ ...old, record, isOwners: false }));
      return record;
    },
  };
}
