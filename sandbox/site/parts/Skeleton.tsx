import { localize } from '@tovu/i18n';
import { LayoutColumns } from '../../../ui/platform/components/layout/LayoutColumns';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import '../../../ui/platform/app/shell/texts';
import './Skeleton.css';

interface SkeletonProps {
  /** How many lines of text the content will have, more or less. */
  lines?: number;
  /** In place of lines: how many rows with a title and a line below it. */
  rows?: number;
  /** Or how many fields of a form. */
  fields?: number;
}

/** Stands for what is on its way, in its shape. */
export function Skeleton({ lines = 4, rows, fields }: SkeletonProps) {
  const parts = Array.from({ length: fields ?? rows ?? lines }, (_, index) => <div key={index} />);
  return (
    <div
      className={classNames('site-skeleton', fields ? 'm-fields' : rows && 'm-rows')}
      role="status"
      aria-label={localize('core.loading')}
    >
      {fields ? (
        <LayoutColumns isForm layout={2}>
          {parts}
        </LayoutColumns>
      ) : (
        parts
      )}
    </div>
  );
}
