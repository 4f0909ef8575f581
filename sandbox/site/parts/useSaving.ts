import { useState } from 'react';

/**
 * Whether a save is running, and a click handler that starts it. Failures are ignored here, because the
 * client or `save` itself reports them.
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
