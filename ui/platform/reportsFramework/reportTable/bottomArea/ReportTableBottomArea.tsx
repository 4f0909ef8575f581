import { localize } from '@tovu/i18n';
import { type Ref, useMemo, useRef } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { useEmptyAnswer } from '../../../components/display/useEmptyAnswer';
import { IllustrativeIcon } from '../../../components/icons/IllustrativeIcon';
import { LightBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { classNames } from '../../../core/dom/domUtils';
import { whenPainted } from '../../../core/dom/whenPainted';
import { mergeRefs } from '../../../core/react/hooks/commonHooks';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportTableFooterProps } from './ReportTableFooter';
import './ReportTableBottomArea.css';
import '../../../components/messages/texts';
import './texts';

/** The table's footer. Loaded once the first rows are visible, but its space is reserved before. */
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
  /** Whether the spinner covers the table while rows load, from `topIndent` px below the table's top. */
  isAbsolutePos?: boolean;
  topIndent?: number;
  areaLoadingHeight?: number | string;
  isFooterVisible?: boolean;
  isNoData?: boolean;
  /** Replaces the title of the message, unless the user has searched for a text. */
  noRowsTitle?: string;
  /** The text for which the rows were searched. It may be the reason why there are none. */
  searchText?: string;
  /** Passed if the rows couldn't be loaded. A button to try again then replaces "no rows". */
  onTryAgain?: () => void;
  isLoading?: boolean;
  isLoadingVisuallyHidden?: boolean;
}

/** Only the lowest part of the window, where toasts appear. */
const WINDOW_END: IntersectionObserverInit = { rootMargin: '-88% 0px 0px' };

/** Marks the area below the rows at the window's lower edge, so that toasts don't cover the pager. */
function followWindowEnd(area: HTMLElement | null) {
  if (!area) return undefined;
  const observer = new IntersectionObserver(
    (entries) => area.toggleAttribute('data-at-window-end', entries.at(-1)?.isIntersecting),
    WINDOW_END,
  );
  observer.observe(area);
  return () => observer.disconnect();
}

/** The area below the rows: the pager, the spinner, and a message if there are no rows. */
export function ReportTableBottomArea({
  areaRef,
  isStickyFooter = false,
  isAbsolutePos = false,
  topIndent = 0,
  areaLoadingHeight,
  isFooterVisible = true,
  isNoData = false,
  noRowsTitle,
  searchText,
  onTryAgain,
  isLoading = false,
  isLoadingVisuallyHidden = false,
  ...footerProps
}: ReportTableBottomAreaProps) {
  const ref = useMemo(() => mergeRefs(areaRef, followWindowEnd), [areaRef]);
  return (
    // The area below a report's rows is light even on a dark page, as the rows are.
    <LightBackgroundThemingComp>
      <div
        ref={ref}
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
          (onTryAgain ? (
            <TryAgain onClick={onTryAgain} />
          ) : (
            <NoRows noRowsTitle={noRowsTitle} searchText={searchText} />
          ))}
      </div>
    </LightBackgroundThemingComp>
  );
}

const TryAgain = ({ onClick }: { onClick: () => void }) => (
  <div className="c-scrollable-grid-data-table__no-data">
    <StyledButton label={localize('actions.tryAgain')} onClick={onClick} />
  </div>
);

type NoRowsProps = Pick<ReportTableBottomAreaProps, 'noRowsTitle' | 'searchText'>;

function NoRows({ noRowsTitle, searchText }: NoRowsProps) {
  const title = useRef<HTMLDivElement>(null);
  useEmptyAnswer(title);
  return (
    <div className="c-scrollable-grid-data-table__no-data">
      <IllustrativeIcon iconName={IllustrativeIcon.NAMES.SPREAD_SHEET} modifiers="m-gray" />
      <div ref={title} className="c-scrollable-grid-data-table__no-data-title">
        {(!searchText && noRowsTitle) || localize('reports.noDataArea.primaryMsg')}
      </div>
      <div className="c-scrollable-grid-data-table__no-data-description">
        {searchText
          ? localize('reports.noDataArea.nothingFound', [searchText])
          : localize('reports.noDataArea.secondaryMsg')}
      </div>
    </div>
  );
}
