import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

const FOLDERS = ['ui', 'sandbox/gallery'];

/** The pages of the gallery by name, each with the file that contains its examples. */
export function listExamples() {
  return FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => path.endsWith('.example.tsx'))
      .map((path) => ({ page: basename(path, '.example.tsx'), file: join(folder, path) })),
  );
}
