/*
 * Defines the kinds of field element, the tag and attributes that each kind renders with, and the
 * background colours of a field. The types are derived from the keys of the objects, so a kind
 * added to `BASES` doesn't compile until `TAG_CONFIG` has an entry for it.
 */
import type { InputHTMLAttributes } from 'react';

/** The kinds of element that a field can hold. */
export const BASES = {
  SELECT: 'SELECT',
  INPUT_TEXT: 'INPUT_TEXT',
  TEXT_AREA: 'TEXT_AREA',
  INPUT_EMAIL: 'INPUT_EMAIL',
  INPUT_SEARCH: 'INPUT_SEARCH',
  INPUT_TEL: 'INPUT_TEL',
  INPUT_PASSWORD: 'INPUT_PASSWORD',
} as const;
export type Base = keyof typeof BASES;

/** A select can't be read-only, so a text input shows its value instead. */
export const getShownBase = (base: Base, isReadOnly?: boolean): Base =>
  base === BASES.SELECT && isReadOnly ? BASES.INPUT_TEXT : base;

interface TagConfig {
  tag: 'select' | 'input' | 'textarea';
  attributes?: InputHTMLAttributes<HTMLInputElement>;
}

export const TAG_CONFIG: Record<Base, TagConfig> = {
  SELECT: { tag: 'select' },
  INPUT_TEXT: { tag: 'input', attributes: { type: 'text' } },
  TEXT_AREA: { tag: 'textarea' },
  INPUT_EMAIL: { tag: 'input', attributes: { type: 'email' } },
  INPUT_SEARCH: { tag: 'input', attributes: { type: 'search' } },
  INPUT_TEL: { tag: 'input', attributes: { type: 'tel' } },
  INPUT_PASSWORD: { tag: 'input', attributes: { type: 'password' } },
};

/**
 * The kinds that render as a single-line `input`. Unlike in `TAG_CONFIG`, the compiler doesn't
 * notice if a new kind is left out here.
 */
export const TEXT_BASES: readonly Base[] = [
  BASES.INPUT_TEXT,
  BASES.INPUT_EMAIL,
  BASES.INPUT_SEARCH,
  BASES.INPUT_TEL,
  BASES.INPUT_PASSWORD,
];

/** The background colours that a field can take, with their classes. */
export const TEXT_AREA_COLOR_CLASSES = {
  SPINDLE: 'm-spindle',
  MINT_TULIP: 'm-mint-tulip',
  SURF: 'm-surf',
  CHROME_WHITE: 'm-chrome-white',
  SNUFF: 'm-snuff',
  GALLERY_ACCENT: 'm-gallery-accent',
  TUFT_BRUSH: 'm-tuft-brush',
  CAPE_HONEY: 'm-cape-honey',
  CHANTILLY: 'm-chantilly',
  PRIM: 'm-prim',
} as const;
export type TextAreaColor = keyof typeof TEXT_AREA_COLOR_CLASSES;

/**
 * Maps each colour name to itself, so `SURF` gives 'SURF', not the class 'm-surf'. The cast is
 * needed because `Object.fromEntries` loses the separate key names.
 */
export const TEXT_AREA_COLORS = Object.fromEntries(
  Object.keys(TEXT_AREA_COLOR_CLASSES).map((name) => [name, name]),
) as { readonly [Name in TextAreaColor]: Name };
