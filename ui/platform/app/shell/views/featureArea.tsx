import { localize } from '@tovu/i18n';
import { Button2 } from '../../../components/buttons/Button2';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { reloadPage } from '../../../core/http/reloadPage';
import { render, unmount } from '../../../core/react/renderRoots';
import { escapeHTML } from '../../../core/text/escapeHTML';
import { loadPart } from '../../../runtime/loaders/loadPart';
import ring from './ring.html?raw';
import { usePart } from './usePart';
import '../../../components/display/Spinner.css';
import '../texts';
import '../../../core/http/texts';

/** Returns the element in which the app renders the current page. Its id is "_feature". */
export function getFeature() {
  const feature = document.getElementById('_feature');
  if (!feature) throw new Error('The page has no place for views.');
  return feature;
}

/** Shows a spinner until the next page is rendered. An existing spinner isn't restarted. */
export function showSpinner() {
  const feature = getFeature();
  unmount(feature);
  // Shows the spinner as plain markup, since no React root may remain here for the next page.
  if (!feature.querySelector(':scope > [data-loading-indicator]:only-child')) {
    feature.innerHTML = ring;
  }
  feature.querySelector('[role=status]')?.setAttribute('aria-label', localize('core.loading'));
}

/** Shows why a page couldn't be rendered. */
export function showError(error?: Partial<Error>) {
  render(
    <FailureNotice>
      <ErrorText text={getErrorText(error)} />
    </FailureNotice>,
    getFeature(),
  );
}

const loadHtmlContent = async () =>
  (await loadPart(import('../../../components/display/HtmlContent'))).HtmlContent;

/** The text may contain HTML. The component for that is loaded on demand. */
function ErrorText({ text }: { text: string }) {
  const HtmlContent = usePart(loadHtmlContent);
  return HtmlContent ? <HtmlContent content={text} /> : escapeHTML(text);
}

export const isUnspecified = (error?: Partial<Error>) =>
  /unspecified error/i.test(error?.message ?? '');

function getErrorText(error?: Partial<Error>) {
  if (!error?.message) return localize('core.serverError');
  if (!isUnspecified(error)) return error.message;
  return `${error.message} ${error.stack || 'Stack trace is not available.'}`;
}

/**
 * Shows a failure, and resolves when the user clicks "Try again". With `canReload`, the user can also reload
 * the client, since some browsers don't retry to load code that several pages share.
 */
export function offerRetry(
  title: string,
  { text = localize('core.checkConnection'), canReload = false } = {},
) {
  return new Promise<void>((resolve) => {
    const retry = () => {
      showSpinner();
      resolve();
    };
    const buttons = (
      <>
        <Button2 primary label={localize('actions.tryAgain')} onClick={retry} />
        {canReload && <Button2 label={localize('actions.reloadPage')} onClick={reloadPage} />}
      </>
    );
    render(
      <FailureNotice title={title} buttons={buttons}>
        {text}
      </FailureNotice>,
      getFeature(),
    );
  });
}
