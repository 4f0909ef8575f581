import { localize } from '@tovu/i18n';
import { Event, emitter } from '@tovu/runtime';
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { FailureNotice } from '../../components/messages/FailureNotice';
import '../../components/messages/texts';
import './texts';

/** Adds what a page shows around the notice of a report that can't be loaded, such as the page's title. */
export const FailureFrameContext = createContext((notice: ReactNode): ReactNode => notice);

interface ReportFailureProps {
  reasons?: readonly string[];
  onTryAgain: () => void;
  /** Missing if the report's system view itself can't be loaded. */
  onOpenDefaultView?: () => void;
}

/** Shown in place of a report whose view can't be loaded. */
export function ReportFailure({ reasons, onTryAgain, onOpenDefaultView }: ReportFailureProps) {
  const frame = useContext(FailureFrameContext);
  // Hides the placeholder that the page may show until its report has content.
  useEffect(() => {
    emitter.emit(Event.HideContentSkeletonByView);
  }, []);
  return frame(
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
    </FailureNotice>,
  );
}
