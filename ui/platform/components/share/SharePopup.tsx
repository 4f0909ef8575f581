import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { removeSecrets } from '../../core/errors/maskSecrets';
import { useAsync } from '../../core/react/hooks/useAsync';
import { loadPart } from '../../runtime/loaders/loadPart';
import { StyledButton } from '../buttons/StyledButton';
import { Spinner } from '../display/Spinner';
import { FailureNotice } from '../messages/FailureNotice';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import { Tab, TabsSet } from '../tabs/TabsSet';
import { cutQrTitle, type SharePage } from './shareConstants';
import './SharePopup.css';
import './texts';

/** Loaded on demand, since only this popup needs the code that draws QR codes. */
const loadContent = () => loadPart(import('./ShareTabContent'));

interface SharePopupProps extends ShownInPopup {
  pages?: readonly SharePage[];
}

/** Shows the addresses of pages, to copy or to share as QR codes. */
export function SharePopup({ pages = [], close }: SharePopupProps) {
  const { data, isError, refresh } = useAsync(loadContent);
  // Stores the titles of all QR codes here, since only the open tab is rendered.
  const [titles, setTitles] = useState(() => pages.map(({ qrTitle }) => cutQrTitle(qrTitle)));
  const hasTabs = pages.length > 1 && data !== undefined;

  const renderPage = ({ link, description }: SharePage, index: number) =>
    data && (
      <data.ShareTabContent
        // Removes session ids and tokens, which the address of the current page can contain.
        link={removeSecrets(link)}
        description={description}
        qrTitle={titles[index] ?? ''}
        onQrTitleChange={(title) => setTitles((all) => all.with(index, title))}
      />
    );
  const renderPages = () => {
    if (isError) {
      return (
        <FailureNotice onTryAgain={() => refresh()}>
          {localize('core.share.notLoaded')}
        </FailureNotice>
      );
    }
    if (!data) return <Spinner />;
    if (!hasTabs) return pages.map(renderPage);
    return (
      <TabsSet>
        {pages.map((page, index) => (
          <Tab
            key={index}
            id={`page-${index}`}
            label={page.tabName}
            trackingId={`share-page-${index}`}
          >
            <div className="c-share-tab">{renderPage(page, index)}</div>
          </Tab>
        ))}
      </TabsSet>
    );
  };
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.share.sharePage')} />
      <PopupWrapper.Body noPaddings={hasTabs}>{renderPages()}</PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton primary label={localize('actions.close')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
