/*
 * Loads a document through the function that it is given, and shows a spinner, a failure notice or
 * the preview. A rejected load leads to the notice, which can start the load again. A document
 * that did load but can't be displayed is handled in `Preview`, which judges it by its pages, HTML
 * and status. The footer doesn't depend on that result, so a document with pages and an address
 * can be downloaded even if its preview is broken.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { HtmlContent } from '../../components/display/HtmlContent';
import { NoData } from '../../components/display/NoData';
import { Spinner } from '../../components/display/Spinner';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { POPUP_WIDTH, PopupWrapper } from '../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { useAsync } from '../../core/react/hooks/useAsync';
import { PreviewContainer } from '../customForms/PreviewContainer';
import { type DocumentMarkup, PREVIEW_STATUS, type PreviewDocument } from './FilePreviewService';
import './PreviewPopup.css';
import './texts';

export const PREVIEW_TYPE = { IMAGE: 'image', PDF_IMAGE: 'pdfImage', DOC: 'DOC' } as const;
export type PreviewType = (typeof PREVIEW_TYPE)[keyof typeof PREVIEW_TYPE];

/**
 * `html` and `previewStatus` are there only if a text document's content was requested, so
 * pictures come without them.
 */
type ShownDocument = PreviewDocument & Partial<DocumentMarkup>;

interface PreviewPopupContainerProps extends ShownInPopup {
  /** Called when the popup opens, and when the user tries again after a failure. */
  onGetPreviewDocument: () => Promise<ShownDocument>;
  title?: string;
  previewType?: PreviewType;
  downloadUrl?: string;
}

export function PreviewPopupContainer({
  onGetPreviewDocument,
  title = localize('employee.documentPreview'),
  previewType = PREVIEW_TYPE.PDF_IMAGE,
  downloadUrl,
  close,
}: PreviewPopupContainerProps) {
  const { data = {}, isLoading, isError, refresh } = useAsync(onGetPreviewDocument);
  const { content_rw, content_r } = data._links ?? {};
  // An empty text counts as no address here: with `downloadUrl` "" and only `content_r` set, the
  // button opens `content_r`.
  const address = downloadUrl || content_rw || content_r;
  return (
    <PopupWrapper width={POPUP_WIDTH.WIDE} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        {isLoading && <Spinner />}
        {isError && !isLoading && (
          <FailureNotice onTryAgain={() => refresh().catch(() => {})}>
            {localize('core.documentPreviewError')}
          </FailureNotice>
        )}
        {!isError && !isLoading && <Preview document={data} type={previewType} />}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.close')}
          trackingId="c52cdd43-caaa-4241-add0-cce75fd8c247"
          onClick={() => close?.()}
        />
        {data.pages?.length && address ? (
          <StyledButton
            label={localize('core.download')}
            trackingId="217375c7-3687-42d3-9f0f-0f0cc2b2ec62"
            onClick={() => SystemBrowser.open(address)}
          />
        ) : null}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

function Preview({ document, type }: { document: ShownDocument; type: PreviewType }) {
  const { pages = [], html, previewStatus } = document;
  const [number, setNumber] = useState(1);
  // Set only by the single picture below. It stays set until this component is mounted anew.
  const [isBroken, setIsBroken] = useState(false);
  // Looks for the page's number, not its place in the list. If no page has that number, the first
  // one is shown, so `page` is undefined only for an empty list.
  const page = pages.find((candidate) => candidate.number === number) ?? pages[0];
  if (!page) return <NoData message={localize('core.noDataToDisplay')} />;
  // Must come before the check of `html`: a locked document has an empty `html` too, and would get
  // the general error instead.
  if (previewStatus === PREVIEW_STATUS.PASSWORD_PROTECTED) {
    return <NoData message={localize('core.passwordProtectedError')} />;
  }
  const address = page._links?.preview;
  const broken = <NoData message={localize('core.documentPreviewError')} />;
  // A paged document goes on even if the current page has no address. With two pages of which the
  // first has none, the user can still turn to the second; a single page without an address ends
  // here.
  if (isBroken || !(type === PREVIEW_TYPE.DOC ? html : address || pages.length > 1)) return broken;
  if (type === PREVIEW_TYPE.DOC) {
    return (
      <PreviewContainer>
        <HtmlContent className="c-preview-document" containerTag="div" content={html} />
      </PreviewContainer>
    );
  }
  if (type === PREVIEW_TYPE.IMAGE) {
    return (
      <PreviewContainer isWaitForContentLoaded>
        <img
          src={address}
          alt={localize('employee.documentPreview')}
          onError={() => setIsBroken(true)}
        />
      </PreviewContainer>
    );
  }
  // `selectedIndex` takes the number of the page that is really shown, which differs from the
  // state if the first page had to stand in.
  return (
    <PreviewContainer
      size={page.size}
      imageUrl={address}
      pages={pages}
      selectedIndex={page.number}
      onPageSelect={setNumber}
      isWaitForContentLoaded
    >
      {!address && broken}
    </PreviewContainer>
  );
}
