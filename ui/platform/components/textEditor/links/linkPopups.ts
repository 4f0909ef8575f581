import type { PanelTab } from './panelLinks';

export interface InternalLinkValues {
  'FORM.FIELDS.INTERNAL_LINK'?: { id: string; display_name: string };
  'FORM.FIELDS.TEXT_TO_DISPLAY'?: string;
  'FORM.FIELDS.TITLE'?: string;
}

export interface PanelLinkValues {
  'FORM.FIELDS.PANEL_TAB'?: { value: PanelTab; label: string };
  'FORM.FIELDS.TEXT_TO_DISPLAY'?: string;
  'FORM.FIELDS.TITLE'?: string;
}

interface LinkPopup<Values> {
  /** What the selected link says already. */
  data: Values;
  onSave(values: Values): void;
}

/**
 * What asks for links into the client and into the support panel. They are forms that the service
 * describes, and the part that draws those sets them; until then only links to elsewhere are offered.
 */
export const linkPopups: {
  showInternalLinkPopup?: (popup: LinkPopup<InternalLinkValues>) => void;
  showPanelLinkPopup?: (popup: LinkPopup<PanelLinkValues>) => void;
} = {};
