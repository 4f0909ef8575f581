import hugerte from 'hugerte';
import { vi } from 'vitest';

/** For tests: waits until the user could type in the latest editor. The first editor takes a while. */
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
