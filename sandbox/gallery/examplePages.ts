import type { ComponentType } from 'react';

export interface ExamplePage {
  /** The page's name in the address of the component gallery. */
  id: string;
  title: string;
  family: string;
  load: () => Promise<Record<string, unknown>>;
  loadSource?: () => Promise<string>;
}

export interface Example {
  title: string;
  Component: ComponentType;
}

const modules = {
  ...import.meta.glob<Record<string, unknown>>('/ui/**/*.example.tsx'),
  ...import.meta.glob<Record<string, unknown>>('./pages/*.example.tsx'),
};
// Uses the same `glob` patterns as `modules`, one by one, so that both objects have the same keys.
const sources = {
  ...import.meta.glob<string>('/ui/**/*.example.tsx', { query: '?raw', import: 'default' }),
  ...import.meta.glob<string>('./pages/*.example.tsx', { query: '?raw', import: 'default' }),
};

/** Each example file of a component is a page of the component gallery, grouped by the file's folder. */
export const examplePages: ExamplePage[] = Object.entries(modules)
  .map(([path, load]) => {
    const [file = '', folder = ''] = path.split('/').reverse();
    const name = file.replace('.example.tsx', '');
    const family = folder === 'pages' ? 'Data' : toWords(folder);
    return { id: name, title: toWords(name), family, load, loadSource: sources[path] };
  })
  .sort((a, b) => a.family.localeCompare(b.family) || a.title.localeCompare(b.title));

/** The components that an example file exports, in the file's order, with titles made of their names. */
export async function loadExamples({ load, loadSource }: ExamplePage): Promise<Example[]> {
  const [module, source = ''] = await Promise.all([load(), loadSource?.()]);
  // A module lists its exports alphabetically, so the source shows their order.
  const place = (name: string) =>
    source.search(new RegExp(`^export (const|function) ${name}\\b`, 'm'));
  return Object.entries(module)
    .filter(([, value]) => typeof value === 'function')
    .sort(([a], [b]) => place(a) - place(b))
    .map(([name, value]) => ({ title: toWords(name), Component: value as ComponentType }));
}

/** Turns "SplitButtons" into "Split buttons". */
function toWords(name: string) {
  const words = name.replace(/([a-z\d])([A-Z])/g, '$1 $2').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}
