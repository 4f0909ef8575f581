import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { IconButton, type IconButtonProps } from '../../buttons/IconButton';
import { useCompactModifiers } from '../../density/useDensity';
import './ContextInfo.css';
import '../texts';

export interface ContextInfoProps
  extends Pick<IconButtonProps, 'onClick' | 'ariaLabel' | 'isDisabled' | 'trackingId'> {
  /** The content that the button tells more about, and beside which the button is shown. */
  children?: ReactNode;
  icon?: string;
}

/** A small button beside some content. On a click, the parent component has to show more about it. */
export const ContextInfo = ({
  children,
  ariaLabel = localize('core.additionalInformation'),
  icon = 'icon-info-announcement',
  ...buttonProps
}: ContextInfoProps) => (
  <div className={classNames('context-info', useCompactModifiers())}>
    {children}
    <IconButton {...buttonProps} iconName={icon} title={ariaLabel} ariaLabel={ariaLabel} />
  </div>
);
