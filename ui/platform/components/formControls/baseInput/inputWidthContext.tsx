import { createContext, type ReactNode, useContext } from 'react';
import { INPUT_WIDTH_SETTINGS, type InputWidth } from '../../LibraryConstants';
import type { Base } from './baseInputConstants';

/** One width for all inputs, or widths by kind of element with a default for the other kinds. */
type InputWidthValue = InputWidth | readonly [Partial<Record<Base, InputWidth>>, InputWidth?];

interface ProviderProps {
  children?: ReactNode;
}

export const InputWidthContext = createContext<InputWidthValue | undefined>(undefined);

/** Lets the inputs inside fill the available width, unless they have their own setting. */
export const ContextBaseInputFullWidth = ({ children }: ProviderProps) => (
  <InputWidthContext value={INPUT_WIDTH_SETTINGS.FULL_WIDTH}>{children}</InputWidthContext>
);
ContextBaseInputFullWidth.displayName = 'ContextBaseInputFullWidth';

/** Lets inputs in the cells of a table fill the available width, unless they have their own setting. */
export const ContextBaseInputTableWidth = ({ children }: ProviderProps) => (
  <InputWidthContext value={INPUT_WIDTH_SETTINGS.FULL_WIDTH}>{children}</InputWidthContext>
);
ContextBaseInputTableWidth.displayName = 'ContextBaseInputTableWidth';

/** The width of an input: its own, else that of its surroundings. */
export function useWidthSetting(base: Base, own?: InputWidth): InputWidth {
  const surrounding = useContext(InputWidthContext);
  return own || readWidth(surrounding, base) || INPUT_WIDTH_SETTINGS.FULL_WIDTH;
}

function readWidth(value: InputWidthValue | undefined, base: Base) {
  if (!value || typeof value === 'string') return checkWidth(value);
  const [byBase, fallback] = value;
  return checkWidth(Object.hasOwn(byBase, base) ? byBase[base] : fallback);
}

function checkWidth(width: InputWidth | undefined) {
  if (!width || Object.hasOwn(INPUT_WIDTH_SETTINGS, width)) return width;
  console.error(`Invalid width setting: ${width}`);
  return undefined;
}
