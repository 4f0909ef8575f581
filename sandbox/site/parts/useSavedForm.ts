import { useEffect, useRef, useState } from 'react';
import type { FormControlHandle } from '../../../ui/platform/components/formControls/control/FormControl';
import { focusField } from '../../../ui/platform/components/formControls/control/focusField';
import { useEvent } from '../../../ui/platform/core/react/hooks/commonHooks';
import { mergeChanges } from '../../mergeChanges';
import { isOutdated, pickChanges } from '../data/saveChanges';
import { explainRefusal, type Refusal } from '../data/siteService';

const NOTHING_REFUSED: Refusal = { fields: {}, others: [] };

/**
 * The values of a form, and the functions that save or discard them. If the service refuses a save, the form
 * keeps its values and shows the errors. `send` also receives the values that the service had stored before,
 * and returns those that it has stored now. If another user has changed the same fields, `load` fetches the
 * stored values, and the next save overwrites them.
 */
export function useSavedForm<Data extends object>(
  loaded: Data,
  send: (data: Data, known: Data) => Promise<Data>,
  load?: (known: Data) => Promise<Data>,
) {
  const [saved, setSaved] = useState(loaded);
  const [data, setData] = useState(loaded);
  const [state, setState] = useState<'' | 'checked' | 'saving' | 'saved'>('');
  const [refusal, setRefusal] = useState(NOTHING_REFUSED);
  const [isDirty, setIsDirty] = useState(false);
  const [discards, setDiscards] = useState(0);
  const form = useRef<FormControlHandle>(null);
  const isJustRefused = useRef(false);
  useEffect(() => {
    // Moves the focus to the invalid field, which may be far above the save button.
    if (isJustRefused.current) focusField(document.querySelector('form [aria-invalid=true]'));
    isJustRefused.current = false;
  });

  /** Whether the values are still the ones that were sent. The user can type on during a save. */
  const isNewest = useEvent((sent: Data) => sent === data);
  /** Applies the stored values to all fields that the user hasn't changed since `before`. */
  const takeStored = (stored: Data, before: Data) => {
    setSaved(stored);
    setData((newest) => (newest === before ? stored : keepEntries(newest, before, stored)));
  };
  /** Uses the values after validation, since a text editor reports the last changes late. */
  const submit = useEvent(async () => {
    setState('saving');
    try {
      const stored = await send(data, saved);
      takeStored(stored, data);
      if (!isNewest(data)) {
        setState('');
        return false;
      }
      setState('saved');
      await form.current?.markAsClean();
      return true;
    } catch (failure) {
      if (load && isOutdated(failure)) {
        await load(saved).then((stored) => takeStored(stored, saved), console.error);
      }
      isJustRefused.current = true;
      setRefusal(explainRefusal(failure));
      setState('checked');
      return false;
    }
  });
  /** Resolves with `true` if no unsaved changes are left. */
  const save = async () => {
    // Ignores the Enter key while a save is running, since it would submit the form again.
    if (state === 'saving') return false;
    setRefusal(NOTHING_REFUSED);
    setState('checked');
    let isValid = false;
    await form.current?.validate(({ valid }) => {
      isValid = valid;
    });
    if (isValid) return submit();
    form.current?.focus(true);
    return false;
  };

  return {
    data,
    /** The values that the service has stored, as far as the page knows. */
    saved,
    refusal,
    isDirty,
    isSaving: state === 'saving',
    isSaved: state === 'saved' && !isDirty,
    /** The key of the fields. Discarding changes mounts them again, which also removes incomplete input. */
    discards,
    save,
    change(part: Partial<Data>) {
      setData((old) => ({ ...old, ...part }));
      setState((old) => (old === 'saved' ? '' : old));
      const isAbout = (field: string) => Object.hasOwn(part, field.split('.')[0] ?? '');
      setRefusal(({ fields, others }) => ({
        fields: Object.fromEntries(Object.entries(fields).filter(([field]) => !isAbout(field))),
        others,
      }));
    },
    async discard() {
      setData(saved);
      setDiscards((count) => count + 1);
      setRefusal(NOTHING_REFUSED);
      setState('');
      await form.current?.markAsClean();
    },
    formProps: {
      ref: form,
      displayErrors: state === 'checked',
      onSubmit: save,
      onChange: (_isValid: boolean, isChanged: boolean) => setIsDirty(isChanged),
    },
  };
}

function keepEntries<Data extends object>(newest: Data, before: Data, stored: Data): Data {
  const kept = { ...stored };
  for (const [name, sent] of Object.entries(pickChanges(newest, before))) {
    const versions = { known: Reflect.get(before, name), sent, stored: Reflect.get(stored, name) };
    Reflect.set(
      kept,
      name,
      mergeChanges(versions, (both) => both.sent),
    );
  }
  return kept;
}

export type SavedForm = ReturnType<typeof useSavedForm>;
