/** The phone app's start page, step by step. */
import { whenShellReady } from '../platform/core/shell/ShellBridge';
import { findPhoneLocale, setPageLocale } from './phoneLocale';

// Must run before modules with texts load, since these read the page's language when they load.
setPageLocale(await findPhoneLocale());
try {
  const { startPhoneApp } = await import('./phoneApp');
  startPhoneApp();
} catch (failure) {
  console.error(failure);
  const shell = await whenShellReady();
  // In English, since the texts in the user's language are among the files that can't be loaded.
  await shell.alert({
    title: 'Worvio',
    message: 'The app couldn’t start.',
    buttonLabel: 'Try again',
  });
  location.reload();
}
