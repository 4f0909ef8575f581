/** The phone app's start page, step by step. */
import { setStartLocale } from './startLocale';

setStartLocale();
if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
const { addStartTexts } = await import('./startTexts');
await addStartTexts();
await import('./phoneApp');
