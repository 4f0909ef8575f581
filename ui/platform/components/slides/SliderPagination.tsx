/*
 * Draws one button for each page from just the page count and the current page. It holds no state:
 * a click reports its page through `onSelect`, and the marking moves once the parent passes a new
 * `current`.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { Button } from '../buttons/Button';
import './texts';

const TRACKING_ID = '51d54ccf-1b5e-4aa6-8e5e-f9c6c6f5983e';

interface SliderPaginationProps {
  pageCount: number;
  /**
   * Counted from 0, like the page given to `onSelect`. Only the label adds 1, so page 0 reads
   * "Page 1".
   */
  current: number;
  isTransparent: boolean;
  onSelect: (page: number) => void;
}

/** A marker for each page of a slider. */
export const SliderPagination = ({
  pageCount,
  current,
  isTransparent,
  onSelect,
}: SliderPaginationProps) => (
  <ul className={classNames('c-basic-slider-pagination', isTransparent && 'm-transparent')}>
    {Array.from({ length: pageCount }, (_, page) => (
      <li key={page} className={page === current ? 'm-active' : undefined}>
        <Button
          noPresetStyles
          buttonClasses="c-basic-slider-pagination__page"
          ariaLabel={localize('core.slider.page', { number: page + 1 })}
          attrs={{ 'aria-current': page === current || undefined }}
          trackingId={`${TRACKING_ID}-${page}`}
          onClick={() => onSelect(page)}
        />
      </li>
    ))}
  </ul>
);
