import { Config } from '@tovu/runtime';

/** Whether the page that embeds the client takes care of unsaved changes itself. */
class ExternalLeaveModeClass {
  private isExternal = false;

  isHandledExternally() {
    if (Config.isEmbedMode) this.isExternal = window.location.hash.includes('unSavedOff=y');
    return this.isExternal;
  }

  setExternalParam(isExternal: boolean) {
    this.isExternal = isExternal;
  }
}

export const ExternalLeaveMode = new ExternalLeaveModeClass();
