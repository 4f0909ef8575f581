import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { mobileExtraRows } from './extraRows';

/** Fills the footer's extra row on phones from elsewhere in the page. */
export const ExtraRowContent = ({ children }: { children?: ReactNode }) =>
  useObservableValue(mobileExtraRows).map((row) => createPortal(children, row, row.id));
