/*
 * Shows which part of a list is on screen and lets the user step one page back or forward. The
 * caller holds the current page: a click only reports the wanted one through `onChange`, and the
 * range changes once a new `page` comes in.
 */
import { localize } from '@tovu/i18n';
import { LayoutScrollController } from '../../../ui/platform/app/shell/layout/LayoutScrollController';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { formatNumber } from '../../../ui/platform/core/numbers/numberFormatUtils';
import './Pager.css';
import './texts';

interface PagerProps {
  /** From 1. */
  page: number;
  size: number;
  total: number;
  onChange: (page: number) => void;
}

export function Pager({ page, size, total, onChange }: PagerProps) {
  // With a `size` of 20 and a `total` of 45, page 3 gives 41 to 45. An empty list gives 0 to 0,
  // since `total` caps the 1.
  const first = Math.min(total, (page - 1) * size + 1);
  const last = Math.min(total, page * size);
  const turnTo = (next: number) => {
    onChange(next);
    LayoutScrollController.scrollToTop();
  };
  const [from, to, all] = [first, last, total].map((count) => formatNumber(count));
  return (
    <nav className="site-pager" aria-label={localize('site.list.pages')}>
      <span aria-live="polite">{localize('site.list.range', { from, to, all })}</span>
      <IconButton
        iconName="icon-previous"
        ariaLabel={localize('site.list.previous')}
        isDisabled={page <= 1}
        onClick={() => turnTo(page - 1)}
      />
      <IconButton
        iconName="icon-next"
        ariaLabel={localize('site.list.next')}
        isDisabled={last >= total}
        onClick={() => turnTo(page + 1)}
      />
    </nav>
  );
}
