/** The phone app's start page, step by step. */
import { setStartLocale } from './startLocale';

setStartLocale();
const [{ addStartTexts }, { addPhoneTexts }, { startPhoneApp }] = await Promise.all([
  import('./startTexts'),
  import('./phoneTexts'),
  import('./phoneApp'),
]);
await Promise.all([addStartTexts(), addPhoneTexts()]);
startPhoneApp();
