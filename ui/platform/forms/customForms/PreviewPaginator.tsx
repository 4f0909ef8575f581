/*
 * Shows which page of a document is selected, and changes it with two arrow buttons or a menu. The
 * owner keeps the selected number: the buttons only pass the wanted one to `onPageSelect`, and the
 * display follows when a new `selectedIndex` arrives. The arrows count from 1 to `pages.length`,
 * while the menu uses each page's own `number`, so pages have to be numbered from 1 without gaps.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopover } from '../../components/popovers/menus/ActionsPopover';
import { classNames } from '../../core/dom/domUtils';
import type { PreviewProps } from './PreviewContainer';
import { PREVIEW_TRACKING_IDS } from './ZoomControls';
import './texts';

/**
 * The preview's props leave these two optional. `PreviewCanvas` renders no pager without `pages`,
 * and uses 1 if there is no `selectedIndex`.
 */
type PaginatorProps = Required<Pick<PreviewProps, 'pages' | 'selectedIndex'>> &
  Pick<PreviewProps, 'onPageSelect' | 'errors'>;

export function PreviewPaginator(props: PaginatorProps) {
  const { pages, selectedIndex, onPageSelect } = props;
  if (!pages.length) return null;
  // A single page leaves nothing to choose, so its number is shown without arrows.
  if (pages.length < 2) {
    return (
      <div className="pagination common">
        <PaginationContent {...props} />
      </div>
    );
  }
  return (
    <div className="pagination common">
      <IconButton
        iconName="icon-previous"
        modifiers="m-small-items"
        ariaLabel={localize('core.previousPage')}
        trackingId={PREVIEW_TRACKING_IDS.PREVIOUS_PAGE}
        isDisabled={selectedIndex === 1}
        onClick={() => onPageSelect?.(selectedIndex - 1)}
      />
      <PaginationContent {...props} />
      <IconButton
        iconName="icon-next"
        modifiers="m-small-items"
        ariaLabel={localize('core.nextPage')}
        trackingId={PREVIEW_TRACKING_IDS.NEXT_PAGE}
        isDisabled={selectedIndex === pages.length}
        onClick={() => onPageSelect?.(selectedIndex + 1)}
      />
    </div>
  );
}
PreviewPaginator.displayName = 'PreviewPaginator';

/** The number of the document's current page. If there are several pages, it opens a menu of them. */
export function PaginationContent({ pages, selectedIndex, onPageSelect, errors }: PaginatorProps) {
  // For the last of two pages, the English texts are “2 of 2” and “Page 2 of 2”.
  const short = localize('core.pageNofM', [selectedIndex, pages.length]);
  const long = `${localize('core.page')} ${short}`;
  // Called for the short and the long title, so each has a menu of its own. With a single page,
  // the label remains plain text.
  const render = (label: string) => {
    if (pages.length < 2) return label;
    return (
      <ActionsPopover label={label}>
        {pages.map(({ number }) => {
          // A page can be listed in `errors` without having any, so `hasErrors` is checked too.
          // The class `has-error` means nothing to screen readers, which is why such a page also
          // gets a name of its own, such as “Page 2, with errors”.
          const isWrong = errors?.pages.some((page) => page.number === number && page.hasErrors);
          return (
            <StyledButton
              key={number}
              noPresetStyles
              buttonClasses={classNames(
                number === selectedIndex && 'selected',
                isWrong && 'has-error',
              )}
              label={localize('hr.page', [number])}
              ariaLabel={isWrong ? localize('hr.pageWithErrors', [number]) : undefined}
              trackingId={PREVIEW_TRACKING_IDS.PAGE}
              onClick={() => onPageSelect?.(number)}
            />
          );
        })}
      </ActionsPopover>
    );
  };
  return (
    <>
      <span className="pagination__short-title">{render(short)}</span>
      <span className="pagination__long-title">{render(long)}</span>
    </>
  );
}
PaginationContent.displayName = 'PaginationContent';
