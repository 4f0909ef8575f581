import { hugerte } from './editorBase';
import 'hugerte/icons/default';
import 'hugerte/models/dom';
import 'hugerte/themes/silver';
import 'hugerte/plugins/advlist';
import 'hugerte/plugins/autolink';
import 'hugerte/plugins/autoresize';
import 'hugerte/plugins/code';
import 'hugerte/plugins/image';
import 'hugerte/plugins/link';
import 'hugerte/plugins/lists';
import 'hugerte/plugins/media';
import 'hugerte/plugins/table';
import 'hugerte/plugins/wordcount';
import { User } from '@tovu/runtime';
import { throwErrorInDev } from '../../../core/errors/debugUtils';
import { getErrorMessage } from '../../../runtime/loaders/isLoadFailure';
import { loadEditorLocalePack } from '../languages/loadEditorLocalePack';
import './skin.css';
import './toolbar.css';

let language: Promise<void> | undefined;

/** Loads the editor library, with its menus in the user's language or else in English. */
export async function loadEditorLibrary() {
  language ??= setUpLanguage(User.locale?.id ?? '');
  await language;
  return hugerte;
}

function setUpLanguage(code: string) {
  // Registers the language without texts first, or the library would request its texts from the site.
  hugerte.addI18n(code, {});
  const pack = loadEditorLocalePack(code).then((texts) => hugerte.addI18n(code, texts));
  pack.catch((error) =>
    throwErrorInDev(`The editor's locale pack failed to load: ${getErrorMessage(error)}`),
  );
  return pack.catch(() => {});
}
