import { loadScript } from '../../../core/dom/scriptLoader';
import { getSiteSettings } from '../../../core/shell/siteSettings';
import { getByPath } from '../../../runtime/objects/objectUtils';

/** What the client uses of the cloud drive's library. `load` adds further parts to it. */
interface DriveLoader {
  load(parts: string, callbacks: { callback: () => void; onerror: () => void }): void;
  client: {
    init(settings: { clientId: string; scope: string }): PromiseLike<unknown>;
    load(name: string, version: string): PromiseLike<unknown>;
    /** Reads files from the cloud drive. Available once the library's part "drive" is loaded. */
    drive: { files: DriveFiles };
  };
  auth2: {
    getAuthInstance(): {
      isSignedIn: { get(): boolean };
      currentUser: { get(): { getAuthResponse(): AuthResponse } };
    };
  };
}

export interface AuthResponse {
  access_token: string;
}

interface DriveFiles {
  get(request: { fileId: string; alt: 'media' }): PromiseLike<Media>;
  export(request: { fileId: string; mimeType: string; alt: 'media' }): PromiseLike<Media>;
}

/** The content of a file from the cloud drive. Each character of `body` stands for a byte. */
interface Media {
  body: string;
}

/** A view of the cloud drive's picker. Each method returns the view, so that calls can be chained. */
interface DocsView {
  setIncludeFolders(isIncluded: boolean): DocsView;
  setSelectFolderEnabled(isEnabled: boolean): DocsView;
  setOwnedByMe(isOwn: boolean): DocsView;
  /** Limits the picker's view to documents of these types, separated by commas. */
  setMimeTypes(types: string): DocsView;
  /** Limits the picker's view to documents with the text in their name. */
  setQuery(text: string): DocsView;
}

interface PickerBuilder {
  addView(view: DocsView): PickerBuilder;
  enableFeature(feature: string): PickerBuilder;
  setOAuthToken(token: string): PickerBuilder;
  setTitle(title: string): PickerBuilder;
  setCallback(callback: (answer: PickerAnswer) => void): PickerBuilder;
  build(): { setVisible(isVisible: boolean): void };
}

export interface PickerLibrary {
  Action: { PICKED: string; CANCEL: string };
  Feature: { NAV_HIDDEN: string; MULTISELECT_ENABLED: string };
  ViewId: { RECENTLY_PICKED: string };
  DocsView: new (id?: string) => DocsView;
  PickerBuilder: new () => PickerBuilder;
}

export interface PickedDocument {
  id: string;
  name: string;
  mimeType: string;
  /** The address that opens the document. `embedUrl` shows the document in an iframe. */
  url: string;
  embedUrl: string;
}

/** What the cloud drive's file picker passes to its callback, which it also calls once it has opened. */
export interface PickerAnswer {
  action: string;
  docs?: PickedDocument[];
}

const getSettings = () => {
  const { cloudDrive } = getSiteSettings();
  if (!cloudDrive) throw new Error('The site has no cloud drive.');
  return cloudDrive;
};

/** Loads parts of the cloud drive's library, such as "client:auth2". Each script loads once per page. */
export async function loadDriveParts(parts: string) {
  const { addresses, loader } = getSettings();
  for (const address of addresses) await loadScript(address);
  const library = getByPath(globalThis, loader) as DriveLoader;
  await new Promise<void>((resolve, reject) => {
    const onerror = () => reject(new Error(`The cloud drive did not load ${parts}.`));
    library.load(parts, { callback: resolve, onerror });
  });
  return library;
}

/** The library for picking files from the cloud drive, or `undefined` until it is loaded. */
export const getPickerLibrary = () =>
  getByPath(globalThis, getSettings().picker) as PickerLibrary | undefined;
