import type { ComponentType } from 'react';

export interface ExamplePage {
  /** The part of the address that names the page. */
  id: string;
  title: string;
  family: string;
  load: () => Promise<Record<string, unknown>>;
}

const modules = {
  ...import.meta.glob<Record<string, unknown>>('/ui/**/*.example.tsx'),
  ...import.meta.glob<Record<string, unknown>>('./pages/*.example.tsx'),
};

/** Every example file of the client is a page; its folder is its family. */
export const examplePages: ExamplePage[] = Object.entries(modules)
  .map(([path, load]) => {
    const [file = '', folder = ''] = path.split('/').reverse();
    const name = file.replace('.example.tsx', '');
    const family = folder === 'pages' ? 'Data' : toWords(folder);
    return { id: name, title: toWords(name), family, load };
  })
  .sort((a, b) => a.family.localeCompare(b.family) || a.title.localeCompare(b.title));

/** The components that an example file exports, each with its name in words. */
export function listExamples(module: Record<string, unknown>) {
  return Object.entries(module)
    .filter(([, value]) => typeof value === 'function')
    .map(([name, value]) => ({ title: toWords(name), Example: value as ComponentType }));
}

/** "SplitButtons" in words: "Split buttons". */
export function toWords(name: string) {
  const words = name.replace(/([a-z\d])([A-Z])/g, '$1 $2').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}
