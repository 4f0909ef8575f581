import { createContext, useContext, useEffect, useState } from 'react';
import { useEvent } from '../../../ui/platform/core/react/hooks/commonHooks';
import type { SavedForm } from './useSavedForm';

type Member = Pick<SavedForm, 'isDirty' | 'isSaving' | 'save' | 'discard'>;

interface FormGroup {
  /** Adds a form to those that a page saves together, or updates it. Without a form, removes the name. */
  follow: (name: string, form?: Member) => void;
  save: () => void;
}

export const FormGroupContext = createContext<FormGroup | undefined>(undefined);

/**
 * Several forms on a page with a single save button. All changed forms are sent, and those that fail stay
 * changed. `onSettled` is called after the last response.
 */
export function useFormGroup(onSettled: (isAllSaved: boolean) => void) {
  const [forms, setForms] = useState<Readonly<Record<string, Member>>>({});
  const [isSaved, setIsSaved] = useState(false);
  const changed = Object.values(forms).filter(({ isDirty }) => isDirty);
  const isChanged = changed.length > 0;

  const save = useEvent(async () => {
    if (!isChanged) return;
    setIsSaved(false);
    const outcomes = await Promise.all(changed.map((form) => form.save()));
    const isAllSaved = outcomes.every(Boolean);
    setIsSaved(isAllSaved);
    onSettled(isAllSaved);
  });
  const [group] = useState<FormGroup>(() => ({
    save,
    follow: (name, form) =>
      setForms(({ [name]: _, ...others }) => (form ? { ...others, [name]: form } : others)),
  }));
  return {
    group,
    isChanged,
    isSaving: changed.some(({ isSaving }) => isSaving),
    isSaved: isSaved && !isChanged,
    save,
    discard() {
      setIsSaved(false);
      for (const form of changed) form.discard();
    },
  };
}

/** Adds a form to the group around it. Returns a function that saves the whole group, for the Enter key. */
export function useGroupedForm(name: string, form: SavedForm) {
  const { isDirty, isSaving } = form;
  const group = useContext(FormGroupContext);
  const save = useEvent(form.save);
  const discard = useEvent(form.discard);
  useEffect(() => {
    group?.follow(name, { isDirty, isSaving, save, discard });
  }, [group, name, isDirty, isSaving, save, discard]);
  useEffect(() => () => group?.follow(name), [group, name]);
  return group?.save;
}
