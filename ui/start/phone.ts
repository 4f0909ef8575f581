/** The phone app's start page, step by step. */
import { setPhoneLocale } from './phoneLocale';

// Must run before modules with texts load, since these read the page's language when they load.
setPhoneLocale();
const { startPhoneApp } = await import('./phoneApp');
startPhoneApp();
