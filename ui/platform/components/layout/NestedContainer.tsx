import type { ReactNode } from 'react';
import { classNames as join } from '../../core/dom/domUtils';
import './NestedContainer.css';

interface NestedContainerProps {
  classNames?: string;
  children?: ReactNode;
}

/** Contains the fields that belong to the option above them. */
export const NestedContainer = ({ classNames = '', children }: NestedContainerProps) => (
  <div className={join('c-nested-container', classNames)}>{children}</div>
);
NestedContainer.displayName = 'NestedContainer';
