/*
 * Shows the turnover figures in one of two ways, by `Device.hybrid`: within an accordion on the
 * page, or in a side panel that a button opens. Both use TurnoverSummaryContent, so the figures
 * look after their groups in the same way in either place.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Accordion } from '../../../components/display/Accordion';
import { SidePanel } from '../../../components/popups/SidePanel';
import {
  SidePanelBody,
  SidePanelFooter,
  SidePanelHeader,
} from '../../../components/popups/SidePanelParts';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { classNames } from '../../../core/dom/domUtils';
import { Device } from '../../../core/shell/Device';
import type { TurnoverSummaryItem } from '../../model/reportSummary';
import { TurnoverSummaryContent } from './TurnoverSummaryContent';
import './TurnoverSummary.css';
import './texts';

interface TurnoverSummaryProps {
  items: readonly TurnoverSummaryItem[];
  baseClass?: string;
}

/** How many employees have joined and left. In the phone app, a button opens this in a side panel. */
export function TurnoverSummary({ items, baseClass = '' }: TurnoverSummaryProps) {
  // Kept here and not with the figures, so that it outlasts a change of `items`. In the phone app
  // no accordion changes it, so `m-expanded` stays set there.
  const [isExpanded, setIsExpanded] = useState(true);
  return (
    <div className={classNames(baseClass, 'c-report-turnover-summary', isExpanded && 'm-expanded')}>
      {Device.hybrid ? (
        <StyledButton
          label={localize('core.summary')}
          onClick={() =>
            SidePanelService.showSidePanel({
              componentElement: <TurnoverSummaryPanel items={items} />,
            })
          }
        />
      ) : (
        <Accordion>
          <Accordion.Item
            title={localize('core.summary')}
            isExpanded={isExpanded}
            onToggle={setIsExpanded}
            height={0}
          >
            <TurnoverSummaryContent items={items} />
          </Accordion.Item>
        </Accordion>
      )}
    </div>
  );
}

/**
 * The button creates this element with the `items` of that moment, so an open panel keeps them
 * even if the report gets new figures. `close` isn't passed there and is optional in the type,
 * hence the `?.` in both handlers.
 */
const TurnoverSummaryPanel = ({ items, close }: TurnoverSummaryProps & ShownInPopup) => (
  <SidePanel ariaTitle={localize('core.summary')}>
    <SidePanelHeader title={localize('core.summary')} onClose={() => close?.()} />
    <SidePanelBody>
      <TurnoverSummaryContent items={items} />
    </SidePanelBody>
    <SidePanelFooter>
      <StyledButton label={localize('actions.close')} onClick={() => close?.()} />
    </SidePanelFooter>
  </SidePanel>
);
