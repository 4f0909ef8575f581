import type { ThemeObject } from '@tovu/runtime';
import { ThemeOverride } from '../../../../components/theming/ThemeOverride';
import { isDarkColor } from '../../../../runtime/theme/colorUtils';
import { CollapsedGlobalPanelButton } from './CollapsedGlobalPanelButton';
import { CollapsedHeaderChecklistContainer } from './CollapsedHeaderChecklistContainer';
import './CollapsiblePanelButtonView.css';

const getSurface = ({ main }: ThemeObject) => ({
  isDarkBackground: isDarkColor(main?.primaryColor),
});

/** The way back to the panel, and how far its checklist has come. */
export const CollapsiblePanelButtonView = () => (
  <ThemeOverride newTheme={getSurface}>
    <div className="c-collapsible-panel-button__view">
      <CollapsedGlobalPanelButton />
      <CollapsedHeaderChecklistContainer />
    </div>
  </ThemeOverride>
);
