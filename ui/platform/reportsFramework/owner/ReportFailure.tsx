import { localize } from '@tovu/i18n';
import { Event, emitter } from '@tovu/runtime';
import { useEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { FailureNotice } from '../../components/messages/FailureNotice';
import '../../components/messages/texts';
import './texts';

interface ReportFailureProps {
  reasons?: readonly string[];
  onTryAgain: () => void;
  /** Missing where that is the one that can't be loaded. */
  onOpenDefaultView?: () => void;
}

/** In place of a report whose view can't be loaded. */
export function ReportFailure({ reasons, onTryAgain, onOpenDefaultView }: ReportFailureProps) {
  // The page may hold the place of the report until there is something to see.
  useEffect(() => {
    emitter.emit(Event.HideContentSkeletonByView);
  }, []);
  return (
    <FailureNotice
      title={localize('core.difficultyRetrievingData')}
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
}
