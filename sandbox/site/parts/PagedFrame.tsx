import type { ReactNode } from 'react';
import {
  Pagination,
  type PaginationProps,
} from '../../../ui/platform/components/pagination/Pagination';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import './PagedFrame.css';

interface PagedFrameProps {
  pages: PaginationProps;
  className?: string;
  /** The table or list of which the frame shows one page. */
  children: ReactNode;
}

/** One page of a long list, with the pager within its frame. */
export const PagedFrame = ({ pages, className, children }: PagedFrameProps) => (
  <div className={classNames('site-paged', className)}>
    {children}
    <Pagination {...pages} />
  </div>
);
