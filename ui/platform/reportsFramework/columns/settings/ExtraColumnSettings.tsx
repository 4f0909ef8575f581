/*
 * Shows one of three states for a module's settings: a spinner while they load, a message with a
 * retry if there is nothing to show, or the module's form. The form reports changes and validity
 * into the draft, and the merged settings come back to it through `extra`.
 */
import { Spinner } from '../../../components/display/Spinner';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import type { ExtraSettings } from './ExtraColumnSettingsService';
import type { useColumnDraft } from './useColumnDraft';
import type { useExtraSettings } from './useExtraSettings';
import './texts';

export interface ExtraColumnSettingsProps {
  draft: ReturnType<typeof useColumnDraft>;
  extra: Omit<ReturnType<typeof useExtraSettings>, 'hasForm'> & {
    /** As they are now. */
    settings?: ExtraSettings;
  };
}

/** What a module's form sets for the column. Whatever the form does wrong, all else can be set. */
export function ExtraColumnSettings({ draft, extra }: ExtraColumnSettingsProps) {
  const { isLoading, loaded, settings = {} } = extra;
  if (isLoading) return <Spinner size={1} />;
  if (!loaded) {
    const tryAgain = () => {
      // Clears the failure flag as well as reloading: while it is set, the container treats even
      // freshly loaded settings as missing.
      draft.update({ hasFormFailed: false, extraChanges: {}, isExtraValid: true });
      extra.reload();
    };
    return <LoadFailure text="reports.extraSettingsNotLoaded" onTryAgain={tryAgain} />;
  }
  const { Form, uiMetadata } = loaded;
  return (
    <ErrorBoundary onCatch={() => draft.update({ hasFormFailed: true })}>
      <Form
        extraSettings={settings}
        uiMetadata={uiMetadata}
        onExtraSettingsChange={draft.changeExtra}
        onExtraSettingsValid={(isExtraValid) => draft.update({ isExtraValid })}
      />
    </ErrorBoundary>
  );
}
