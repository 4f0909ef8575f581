import type { ReactNode } from 'react';
import { type PopupWidth, PopupWrapper } from '../../popups/PopupWrapper';
import { LookupReportOnDemand } from '../LookupReportOnDemand';
import { type LookupPopupButton, LookupPopupButtons } from './LookupPopupButtons';
import type { ReportBasedLookupEntryProps } from './reportContract';

interface ReportPopupViewProps extends ReportBasedLookupEntryProps {
  /** The id of the popup's title. */
  popupId?: string;
  title?: ReactNode;
  popupWidth?: PopupWidth;
  onClose?: () => void;
  buttons: readonly LookupPopupButton[];
  /** Content above the report that doesn't scroll with the rows. */
  headerCustomContent?: ReactNode;
  popupHeaderCustomContent?: ReactNode;
}

/** The frame of all popups with a report. It is visible while the report's code is still loading. */
export const ReportPopupView = ({
  popupId,
  title,
  popupWidth = PopupWrapper.WIDTH.XWIDE,
  onClose,
  buttons,
  headerCustomContent,
  popupHeaderCustomContent,
  ...report
}: ReportPopupViewProps) => (
  <PopupWrapper labelledby={popupId} onClose={onClose} width={popupWidth} isMaxHeight>
    <PopupWrapper.Header titleId={popupId} title={title}>
      {popupHeaderCustomContent}
    </PopupWrapper.Header>
    <PopupWrapper.Body>
      {headerCustomContent ? (
        <div className="fix-head-lt">
          <div className="header-lt">{headerCustomContent}</div>
          <div className="body-lt">
            <LookupReportOnDemand {...report} />
          </div>
        </div>
      ) : (
        <LookupReportOnDemand {...report} />
      )}
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <LookupPopupButtons buttons={buttons} />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
