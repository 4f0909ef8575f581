/*
 * Imitates the external file picker with a dialog in the page. A builder collects views, features,
 * a title and a callback; `build` works out the list of files, and `setVisible` opens the dialog
 * with it. The callback gets `loaded` once the dialog is in the page, and later `picked` with the
 * files or `cancel`, when the dialog has been removed. Setters return their own object, so that
 * calls can be chained.
 */
import type {
  PickerAnswer,
  PickerLibrary,
} from '../../ui/platform/components/files/cloudDrive/driveLibrary';
import { type DriveFile, driveFiles, FOLDER } from './files';
import css from './picker.css?inline';

const Action = { LOADED: 'loaded', PICKED: 'picked', CANCEL: 'cancel' };
const Feature = { NAV_HIDDEN: 'navHidden', MULTISELECT_ENABLED: 'multiselectEnabled' };
const ViewId = { RECENTLY_PICKED: 'recently-picked' };

/** A filter for the drive's files. Options for owned files have no effect, as the user owns all files. */
class DocsView {
  /**
   * While this is undefined, files of any type pass.
   */
  private types?: string[];
  private text = '';
  private hasFolders = false;
  setIncludeFolders = () => this;
  setOwnedByMe = () => this;
  setSelectFolderEnabled(isEnabled: boolean) {
    this.hasFolders = isEnabled;
    return this;
  }
  setQuery(text: string) {
    this.text = text.toLowerCase();
    return this;
  }
  setMimeTypes(types: string) {
    this.types = types.split(',');
    return this;
  }
  /**
   * A file has to pass all three tests. After `setMimeTypes('text/plain')`, only the work order is
   * left of the sandbox's files. A folder needs `setSelectFolderEnabled(true)` and, if types are
   * set, its own type among them.
   */
  shows({ name, mimeType }: DriveFile) {
    return (
      (this.types?.includes(mimeType) ?? true) &&
      (this.hasFolders || mimeType !== FOLDER) &&
      name.toLowerCase().includes(this.text)
    );
  }
}

class PickerBuilder {
  private readonly views: DocsView[] = [];
  private readonly features = new Set<string>();
  private title = 'Drive';
  private callback: (answer: PickerAnswer) => void = () => {};

  addView(view: object) {
    // The parameter is any object, but `build` calls `shows` on it, so it has to be a `DocsView`.
    this.views.push(view as DocsView);
    return this;
  }
  enableFeature(feature: string) {
    this.features.add(feature);
    return this;
  }
  setOAuthToken = () => this;
  setTitle(title: string) {
    this.title = title;
    return this;
  }
  setCallback(callback: (answer: PickerAnswer) => void) {
    this.callback = callback;
    return this;
  }

  /**
   * A file is listed once if at least one view shows it, in the drive's order. Without views, the
   * list is empty. The filters are applied here, so a later change to a view has no effect on this
   * picker.
   */
  build() {
    const files = driveFiles.filter((file) => this.views.some((view) => view.shows(file)));
    const type = this.features.has(Feature.MULTISELECT_ENABLED) ? 'checkbox' : 'radio';
    return { setVisible: () => openDialog(this.title, files, type, this.callback) };
  }
}

export const picker: PickerLibrary = { Action, Feature, ViewId, DocsView, PickerBuilder };

/** Lists the files of the drive, in a dialog of the page as the real service does. */
function openDialog(
  name: string,
  files: DriveFile[],
  type: 'checkbox' | 'radio',
  callback: (answer: PickerAnswer) => void,
) {
  const dialog = document.createElement('form');
  dialog.className = 'picker-dialog';
  dialog.role = 'dialog';
  dialog.ariaLabel = name;
  const background = document.createElement('div');
  background.className = 'picker-dialog-bg';

  const title = document.createElement('h2');
  title.textContent = name;
  const boxes = files.map(({ id, name }) => {
    const box = document.createElement('input');
    // The shared name makes radio buttons exclude each other, and lets `FormData` collect the
    // chosen ids.
    Object.assign(box, { type, name: 'file', value: id });
    const label = document.createElement('label');
    label.append(box, name);
    return label;
  });
  const buttons = document.createElement('div');
  buttons.append(createButton('Cancel', 'button'), createButton('Select', 'submit'));
  const style = document.createElement('style');
  style.textContent = css;
  dialog.append(style, title, ...boxes, buttons);

  const end = (answer: PickerAnswer) => {
    dialog.remove();
    background.remove();
    callback(answer);
  };
  dialog.addEventListener('submit', (event) => {
    // Without this, the browser would submit the form and load the page again.
    event.preventDefault();
    const chosen = new FormData(dialog).getAll('file');
    const docs = files.filter(({ id }) => chosen.includes(id));
    // If nothing is chosen, the dialog stays open.
    if (docs.length) end({ action: Action.PICKED, docs });
  });
  // The first button is Cancel, by the order in which they were appended above.
  buttons.firstElementChild?.addEventListener('click', () => end({ action: Action.CANCEL }));
  document.body.append(background, dialog);
  dialog.querySelector('input')?.focus();
  callback({ action: Action.LOADED });
}

function createButton(text: string, type: 'button' | 'submit') {
  const button = document.createElement('button');
  return Object.assign(button, { type, textContent: text });
}
