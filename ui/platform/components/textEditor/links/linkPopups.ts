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
  /** The selected link's text, title and target, with which the popup starts. */
  data: Values;
  onSave(values: Values): void;
}

/**
 * The popups for links to pages of the client and to the support panel. Both are forms that the service
 * describes, so the module that renders such forms sets them. Until then, the editor only offers links to
 * websites.
 */
export const linkPopups: {
  showInternalLinkPopup?: (popup: LinkPopup<InternalLinkValues>) => void;
  showPanelLinkPopup?: (popup: LinkPopup<PanelLinkValues>) => void;
} = {};
