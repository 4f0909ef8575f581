import { useEffect, useRef, useState } from 'react';
import type { FormControlHandle } from '../../../ui/platform/components/formControls/control/FormControl';
import { focusField } from '../../../ui/platform/components/formControls/control/focusField';
import { useEvent } from '../../../ui/platform/core/react/hooks/commonHooks';
import { mergeChanges } from '../../mergeChanges';
import { isOutdated, pickChanges } from '../data/saveChanges';
import { explainRefusal, type Refusal } from '../data/siteService';

const NOTHING_REFUSED: Refusal = { fields: {}, others: [] };

/**
 * The entries of a form, and what becomes of them: a refused save keeps all, with the service's words.
 * `send` also gets what was stored when the page last heard of it, and gives what is stored now. When
 * somebody else has changed the same fields, `load` brings what is there, and the next save replaces it.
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
    // The button stands below the form, and the field in question may be far above.
    if (isJustRefused.current) focusField(document.querySelector('form [aria-invalid=true]'));
    isJustRefused.current = false;
  });

  /** Who types on while the form is being saved has unsaved changes again. */
  const isNewest = useEvent((sent: Data) => sent === data);
  /** What is as it was before gets what is stored; the rest keeps its entries. */
  const takeStored = (stored: Data, before: Data) => {
    setSaved(stored);
    setData((newest) => (newest === before ? stored : keepEntries(newest, before, stored)));
  };
  /** What there is once all fields are checked: a text editor tells of the last words late. */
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
  /** Gives whether all that was typed is saved. */
  const save = async () => {
    // Enter sends the form while the button is at work, too.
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
    /** What the service has, as far as the page knows. */
    saved,
    refusal,
    isDirty,
    isSaving: state === 'saving',
    isSaved: state === 'saved' && !isDirty,
    /** The key of fields whose text may stand for no value: what is discarded goes with them. */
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
