/** The phone app's start page, step by step. */
import { setPhoneLocale } from './phoneLocale';

// Before any module that holds texts, since those read the page's language as they load.
setPhoneLocale();
const { startPhoneApp } = await import('./phoneApp');
startPhoneApp();
