import type { CSSProperties } from 'react';

/** Styles that a parent component sets for a field and its label. */
export interface CustomStyles {
  label?: CSSProperties;
  field?: CSSProperties;
}

const FONT = ['color', 'fontSize', 'fontFamily', 'fontStyle', 'fontWeight'] as const;
const FIELD = [...FONT, 'width', 'height', 'backgroundColor', 'lineHeight'] as const;

/** Parent components can set only these styles, so that the field keeps its look. */
export const pickLabelStyles = (styles?: CSSProperties) => pick(styles, FONT);
export const pickFieldStyles = (styles?: CSSProperties) => pick(styles, FIELD);

function pick(
  styles: CSSProperties | undefined,
  names: readonly (keyof CSSProperties)[],
): CSSProperties {
  const given = names.filter((name) => styles?.[name] !== undefined);
  return Object.fromEntries(given.map((name) => [name, styles?.[name]]));
}
