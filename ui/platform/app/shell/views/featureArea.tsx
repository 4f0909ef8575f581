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

/** The place in the page that views are drawn in. */
export function getFeature() {
  const feature = document.getElementById('_feature');
  if (!feature) throw new Error('The page has no place for views.');
  return feature;
}

/** Shows that a view is on its way. The ring goes on turning where it is there already. */
export function showSpinner() {
  const feature = getFeature();
  unmount(feature);
  // Views of any making come next, so nobody may hold a root here.
  if (!feature.querySelector(':scope > [data-loading-indicator]:only-child')) {
    feature.innerHTML = ring;
  }
  feature.querySelector('[role=status]')?.setAttribute('aria-label', localize('core.loading'));
}

/** Says why a view isn't there. */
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

/** The text may hold markup, which takes a part of its own to be drawn. */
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
 * Offers another try, and fulfils when it is wanted. What several parts of the client share comes only
 * with the whole page, so after a vain try that can be loaded again too.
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
