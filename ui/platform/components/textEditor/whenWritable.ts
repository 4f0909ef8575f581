import hugerte from 'hugerte';
import { vi } from 'vitest';

/** For tests: the editor that was drawn last, once one can write in it. The first one takes its time. */
export async function whenWritable() {
  const editor = await vi.waitFor(
    () => {
      const newest = hugerte.get().at(-1);
      if (!newest?.initialized) throw new Error('There is no editor yet.');
      return newest;
    },
    { timeout: 20_000 },
  );
  editor.focus();
  return editor;
}
