import { localize } from '@tovu/i18n';
import { Event, emitter } from '@tovu/runtime';
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { PageLayout } from '../../components/pageLayout/PageLayout';
import '../../components/messages/texts';
import './texts';

/** The title of a page that gets its layout from its report, shown if the report can't be loaded. */
export const PageTitleContext = createContext<string | undefined>(undefined);

/** The header that a page shows above a report that can't be loaded: its title and the back button. */
export const FailureHeadContext = createContext<ReactNode>(undefined);

interface ReportFailureProps {
  reasons?: readonly string[];
  onTryAgain: () => void;
  /** Missing if the default view itself can't be loaded. */
  onOpenDefaultView?: () => void;
}

/** Shown in place of a report whose view can't be loaded. */
export function ReportFailure({ reasons, onTryAgain, onOpenDefaultView }: ReportFailureProps) {
  const pageTitle = useContext(PageTitleContext);
  const head = useContext(FailureHeadContext);
  // Hides the placeholder that the page may show until its report has content.
  useEffect(() => {
    emitter.emit(Event.HideContentSkeletonByView);
  }, []);
  const notice = (
    <FailureNotice
      title={localize('core.notLoaded')}
      buttons={
        <>
          {onOpenDefaultView && (
            <StyledButton label={localize('reports.openDefaultView')} onClick={onOpenDefaultView} />
          )}
          <StyledButton label={localize('actions.tryAgain')} onClick={onTryAgain} />
        </>
      }
    >
      {reasons?.filter((reason) => reason !== localize('core.difficultyRetrievingData')).join(' ')}
    </FailureNotice>
  );
  if (!pageTitle) {
    return (
      <>
        {head}
        {notice}
      </>
    );
  }
  return (
    <PageLayout>
      <PageLayout.Header title={pageTitle} />
      <PageLayout.Content>{notice}</PageLayout.Content>
    </PageLayout>
  );
}
