import { localize } from '@tovu/i18n';
import { type Ref, useRef } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { useEmptyAnswer } from '../../../components/display/useEmptyAnswer';
import { IllustrativeIcon } from '../../../components/icons/IllustrativeIcon';
import { LightBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { classNames } from '../../../core/dom/domUtils';
import { whenPainted } from '../../../core/dom/whenPainted';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportTableFooterProps } from './ReportTableFooter';
import './ReportTableBottomArea.css';
import '../../../components/messages/texts';
import './texts';

/** Comes once the first rows are seen, and has its room before. */
const ReportTableFooter = onDemand<ReportTableFooterProps>(
  async () => {
    await whenPainted();
    return (await loadPart(import('./ReportTableFooter'))).ReportTableFooter;
  },
  ({ pagingSettings }) => pagingSettings && <div className="c-report-table-footer m-loading" />,
);

interface ReportTableBottomAreaProps extends ReportTableFooterProps {
  areaRef?: Ref<HTMLDivElement>;
  isStickyFooter?: boolean;
  /** It lies over the table, that far from its top. */
  isAbsolutePos?: boolean;
  topIndent?: number;
  /** Its height while it is loading. */
  areaLoadingHeight?: number | string;
  isFooterVisible?: boolean;
  isNoData?: boolean;
  /** What the rows were searched for, which may be why there are none. */
  searchText?: string;
  /** The rows couldn't be had: there may be some. */
  onTryAgain?: () => void;
  isLoading?: boolean;
  isLoadingVisuallyHidden?: boolean;
}

/** What stands under the rows: the pager, and why there are none. */
export function ReportTableBottomArea({
  areaRef,
  isStickyFooter = false,
  isAbsolutePos = false,
  topIndent = 0,
  areaLoadingHeight,
  isFooterVisible = true,
  isNoData = false,
  searchText,
  onTryAgain,
  isLoading = false,
  isLoadingVisuallyHidden = false,
  ...footerProps
}: ReportTableBottomAreaProps) {
  return (
    // On a dark page it is light, as the rows are.
    <LightBackgroundThemingComp>
      <div
        ref={areaRef}
        className={classNames('c-report-table-bottom-area', {
          'm-is-footer': isFooterVisible,
          'm-is-loader': isLoading,
          'm-is-sticky-footer': isStickyFooter,
          'm-absolute-pos': isAbsolutePos,
        })}
        style={{
          ...(isAbsolutePos && { top: topIndent }),
          ...(isLoading && { height: areaLoadingHeight, maxHeight: areaLoadingHeight }),
        }}
      >
        {isFooterVisible && <ReportTableFooter {...footerProps} />}
        {isLoading && !isLoadingVisuallyHidden && <Spinner isSmallVerticalIndents />}
        {isNoData &&
          !isLoading &&
          (onTryAgain ? <TryAgain onClick={onTryAgain} /> : <NoRows searchText={searchText} />)}
      </div>
    </LightBackgroundThemingComp>
  );
}

const TryAgain = ({ onClick }: { onClick: () => void }) => (
  <div className="c-scrollable-grid-data-table__no-data">
    <StyledButton label={localize('actions.tryAgain')} onClick={onClick} />
  </div>
);

function NoRows({ searchText }: Pick<ReportTableBottomAreaProps, 'searchText'>) {
  const title = useRef<HTMLDivElement>(null);
  useEmptyAnswer(title);
  return (
    <div className="c-scrollable-grid-data-table__no-data">
      <IllustrativeIcon iconName={IllustrativeIcon.NAMES.SPREAD_SHEET} modifiers="m-gray" />
      <div ref={title} className="c-scrollable-grid-data-table__no-data-title">
        {localize('reports.noDataArea.primaryMsg')}
      </div>
      <div className="c-scrollable-grid-data-table__no-data-description">
        {searchText
          ? localize('reports.noDataArea.nothingFound', [searchText])
          : localize('reports.noDataArea.secondaryMsg')}
      </div>
    </div>
  );
}
