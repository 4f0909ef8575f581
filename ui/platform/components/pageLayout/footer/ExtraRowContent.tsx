import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { mobileExtraRows } from './extraRows';

/** Renders its children into the footer's extra row on phones, from anywhere in the page. */
export const ExtraRowContent = ({ children }: { children?: ReactNode }) =>
  useObservableValue(mobileExtraRows).map((row) => createPortal(children, row, row.id));
