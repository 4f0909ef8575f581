import { Bar, Waiting } from './Waiting';
import './Skeleton.css';

interface SkeletonProps {
  /** How many lines of text the content will have, more or less. */
  lines?: number;
  /** In place of `lines`: how many rows the content will have, each with a title and a line below it. */
  rows?: number;
}

/** A placeholder for lines of text, or for rows. */
export const Skeleton = (props: SkeletonProps) => (
  <Waiting>
    <SkeletonLines {...props} />
  </Waiting>
);

/** The lines or rows of a `Skeleton` alone, for use within a larger placeholder. */
export const SkeletonLines = ({ lines = 4, rows }: SkeletonProps) => (
  <div className={rows ? 'site-skeleton m-rows' : 'site-skeleton'}>
    {Array.from({ length: rows ?? lines }, (_, index) => (
      <div key={index} className="site-skeleton__row">
        <Bar width={rows ? '56%' : WIDTHS[index % WIDTHS.length]} />
        {rows && <Bar width="36%" />}
      </div>
    ))}
  </div>
);

const WIDTHS = ['100%', '72%', '88%'];
