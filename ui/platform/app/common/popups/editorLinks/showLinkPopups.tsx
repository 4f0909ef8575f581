/*
 * Connects the shared LinkPopup with the forms for the two kinds of link, and opens the results as
 * popups. Each show function passes the caller's data and callbacks on as props. Links to a page
 * hand the form's values over as they are, while links to the panel first swap the tab's value for
 * its option.
 */
import { localize } from '@tovu/i18n';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import type {
  InternalLinkValues,
  linkPopups,
  PanelLinkValues,
} from '../../../../components/textEditor/links/linkPopups';
import {
  PANEL_LINK_FORM,
  PANEL_LINK_POPUP_ID,
  PANEL_LINK_TRACKING_IDS,
  PANEL_TAB_OPTIONS_WITH_CHAT,
} from '../../../../components/textEditor/links/panelLinks';
import { LinkPopup, type LinkPopupProps } from './LinkPopup';
import { internalLinkFormBuilder, panelLinkFormBuilder } from './linkFormBuilders';
import './texts';

const INTERNAL_LINK_POPUP_ID = 'INTERNAL_LINK_POPUP_ID';
const INTERNAL_LINK_TRACKING_IDS = {
  CLOSE: 'd04e21ec-87a7-499f-9e45-8bd2fc08182f',
  SAVE: '53578987-d7c8-480c-891b-eca264c1c5c8',
};
/**
 * Has to match the name that panelLinkFormBuilder gives its tab field, as the selected value is
 * read from the form's values under this key.
 */
const { PANEL_TAB } = PANEL_LINK_FORM.FIELDS;

/**
 * The slots are optional in linkPopups, and Required removes undefined so that the function types
 * can be taken from them.
 */
type Slots = Required<typeof linkPopups>;

export const InternalLinkPopup = (props: LinkPopupProps<InternalLinkValues>) => (
  <LinkPopup
    {...props}
    title={localize('core.insertInternalLinkTooltip')}
    buildForm={internalLinkFormBuilder.buildForm}
    trackingIds={INTERNAL_LINK_TRACKING_IDS}
  />
);

export const PanelLinkPopup = ({ onSave, ...props }: LinkPopupProps<PanelLinkValues>) => (
  <LinkPopup
    {...props}
    // The form only knows the value of the selected tab, but `onSave` takes the tab's whole option.
    onSave={(values) => {
      // For example, 'MY_TOPICS' finds the option with that value and its label. If no option
      // matches, the tab becomes undefined.
      const tab = PANEL_TAB_OPTIONS_WITH_CHAT.find(
        ({ value }) => value === Object(values)[PANEL_TAB],
      );
      // The option comes after the spread so that it replaces the bare value under the same key.
      onSave({ ...values, [PANEL_TAB]: tab });
    }}
    title={localize('core.insertPanelLinkTooltip')}
    buildForm={panelLinkFormBuilder.buildForm}
    trackingIds={PANEL_LINK_TRACKING_IDS}
  />
);

export const showInternalLinkPopup: Slots['showInternalLinkPopup'] = (popup) =>
  ViewPopupService.showPopup({
    baseId: INTERNAL_LINK_POPUP_ID,
    componentElement: <InternalLinkPopup {...popup} />,
  });

export const showPanelLinkPopup: Slots['showPanelLinkPopup'] = (popup) =>
  ViewPopupService.showPopup({
    baseId: PANEL_LINK_POPUP_ID,
    componentElement: <PanelLinkPopup {...popup} />,
  });
