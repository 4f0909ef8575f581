import { useState } from 'react';

/**
 * For a button that saves: whether it is at work, and what to do when it is pressed. The client tells
 * why a save has failed, unless that one does so itself.
 */
export function useSaving(save: () => Promise<unknown>) {
  const [isSaving, setIsSaving] = useState(false);
  const press = async () => {
    setIsSaving(true);
    await save().catch(() => {});
    setIsSaving(false);
  };
  return [isSaving, press] as const;
}
