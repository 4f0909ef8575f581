import type { CustomFormField } from './customFormTypes';

/** Sorts fields line by line, as the user reads them. The service sorts them by the time of their creation. */
export function sortForReading<Field extends Pick<CustomFormField, 'position' | 'size'>>(
  fields: readonly Field[],
) {
  const lines: { bottom: number; fields: Field[] }[] = [];
  for (const field of [...fields].sort((a, b) => a.position.y - b.position.y)) {
    const { position, size } = field;
    const line = lines.at(-1);
    // A field that begins above the middle of a line belongs to that line.
    if (line && position.y < line.bottom) line.fields.push(field);
    else lines.push({ bottom: position.y + size.height / 2, fields: [field] });
  }
  return lines.flatMap((line) => line.fields.sort((a, b) => a.position.x - b.position.x));
}
