import type { CSSProperties } from 'react';

/** An owner's styles for a field and its label. */
export interface CustomStyles {
  label?: CSSProperties;
  field?: CSSProperties;
}

const FONT = ['color', 'fontSize', 'fontFamily', 'fontStyle', 'fontWeight'] as const;
const FIELD = [...FONT, 'width', 'height', 'backgroundColor', 'lineHeight'] as const;

/** Owners can set only these properties, so that the field keeps its look. Others are ignored. */
export const pickLabelStyles = (styles?: CSSProperties) => pick(styles, FONT);
export const pickFieldStyles = (styles?: CSSProperties) => pick(styles, FIELD);

function pick(
  styles: CSSProperties | undefined,
  names: readonly (keyof CSSProperties)[],
): CSSProperties {
  const given = names.filter((name) => styles?.[name] !== undefined);
  return Object.fromEntries(given.map((name) => [name, styles?.[name]]));
}
