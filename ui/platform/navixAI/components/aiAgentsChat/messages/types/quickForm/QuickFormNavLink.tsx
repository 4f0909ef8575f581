/*
 * Shows a form field as a link, which leads to a page of the app or to an outside address and can
 * then close the panel. Label, address, icon and flags come from the field's value, whereas the
 * closing function comes through a context that the form provides around its fields.
 */
import { localize } from '@tovu/i18n';
import { createContext, type MouseEvent, useContext } from 'react';
import { IconLink } from '../../../../../../components/links/IconLink';
import { SystemBrowser } from '../../../../../../core/navigation/SystemBrowser';
import { Router } from '../../../../../../core/router/Router';
import type { FieldNode } from '../../../../../../forms/pageModel';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { toCellText } from '../table/agentTable';
import './texts';

/** Closes the chat's panel. The form's model can't hold this function, which changes more often. */
export const ClosePanelContext = createContext<(() => void) | undefined>(undefined);

/** A field that is only a link. */
export function QuickFormNavLink({ fieldModel: { value } }: { fieldModel: FieldNode }) {
  const closePanel = useContext(ClosePanelContext);
  const link = isPlainObject(value) ? value : {};
  const label = toCellText(link.label) || localize('time.viewTimesheet');
  const open = (event: MouseEvent) => {
    event.preventDefault();
    const address = toCellText(link.uri);
    // Only the boolean `true` selects the browser; any other value leaves the address to the
    // router. Without an address nothing opens, yet the panel can still close.
    if (address && link.isAbsoluteUri === true) SystemBrowser.open(address, '_blank');
    else if (address) Router.navigate(address);
    if (link.closePanel === true) closePanel?.();
  };
  return (
    <div className="c-ai-agent-quick-form__navigation-link">
      <IconLink
        title={label}
        modifiers="m-box"
        iconClasses={toCellText(link.icon) || 'icon-open-link'}
        trackingId="a253161c-8e4a-4648-b485-6115998df981"
        onClick={open}
      >
        {label}
      </IconLink>
    </div>
  );
}
