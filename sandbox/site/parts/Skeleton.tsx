import { localize } from '@tovu/i18n';
import { Spinner } from '../../../ui/platform/components/display/Spinner';
import '../../../ui/platform/app/shell/texts';
import './Skeleton.css';

interface SkeletonProps {
  /** How many lines of text the content will have, more or less. */
  lines?: number;
  /** In place of lines: how many rows with a title and a line below it. */
  rows?: number;
}

/** Stands for what is on its way, in its shape. */
export const Skeleton = ({ lines = 4, rows }: SkeletonProps) => (
  <div
    className={rows ? 'site-skeleton m-rows' : 'site-skeleton'}
    role="status"
    aria-label={localize('core.loading')}
    {...{ [Spinner.DATA_LOADING_INDICATOR]: '' }}
  >
    {Array.from({ length: rows ?? lines }, (_, index) => (
      <div key={index} />
    ))}
  </div>
);
