import { addTexts } from '../platform/core/i18n/addTexts';
import type { Texts } from '../platform/core/i18n/localize';

const texts = import.meta.glob<Texts>(
  ['../platform/{core,components}/**/texts.ts', '../platform/app/shell/**/texts.ts'],
  { eager: true, import: 'texts' },
);

/** Adds all that the library and the shell may say; other areas bring their own texts. */
export function addOnlineTexts() {
  addTexts(...Object.values(texts));
}
