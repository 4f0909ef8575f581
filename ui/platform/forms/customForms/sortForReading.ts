import type { CustomFormField } from './customFormTypes';

/** Line by line, as one reads paper; the service lists fields in the order in which they were made. */
export function sortForReading<Field extends Pick<CustomFormField, 'position' | 'size'>>(
  fields: readonly Field[],
) {
  const lines: { bottom: number; fields: Field[] }[] = [];
  for (const field of [...fields].sort((a, b) => a.position.y - b.position.y)) {
    const { position, size } = field;
    const line = lines.at(-1);
    // What begins above the middle of a line belongs to it.
    if (line && position.y < line.bottom) line.fields.push(field);
    else lines.push({ bottom: position.y + size.height / 2, fields: [field] });
  }
  return lines.flatMap((line) => line.fields.sort((a, b) => a.position.x - b.position.x));
}
