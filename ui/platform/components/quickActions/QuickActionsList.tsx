import { isValidElement, type ReactNode } from 'react';
import { listChildren } from '../../core/react/listChildren';
import { QuickActionMapper } from './QuickActionMapper';

export const QuickActionsList = ({ children }: { children?: ReactNode }) => (
  <div className="l-quick-actions__links">
    {listChildren(children).map((action) =>
      isValidElement<object>(action) ? (
        <QuickActionMapper key={action.key}>{action}</QuickActionMapper>
      ) : (
        action
      ),
    )}
  </div>
);
