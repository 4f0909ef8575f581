/*
 * Builds the form models for the two kinds of link. The builders differ in the field for the
 * link's target; buildLinkForm adds the shared fields for text and title and returns a plain
 * object. LinkPopup calls the builders with the link's current values.
 */
import { localize } from '@tovu/i18n';
import { INTERNAL_LINK_FORM } from '../../../../components/textEditor/links/internalLinkFacade';
import type {
  InternalLinkValues,
  PanelLinkValues,
} from '../../../../components/textEditor/links/linkPopups';
import { getPanelTabOptions } from '../../../../components/textEditor/links/panelLinks';
import type { FieldModel } from '../../../../forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../forms/FluentFormBuilder';
import './texts';

const { FIELDS, WIDGET } = INTERNAL_LINK_FORM;

/** The form for a link to a page of the client. */
export const internalLinkFormBuilder = {
  // A new link has no values, so the empty default leaves the fields unset.
  buildForm: (values: InternalLinkValues = {}) =>
    buildLinkForm(
      build
        .newInternalLinkLookup()
        .setName(FIELDS.INTERNAL_LINK)
        .setLabel(localize('settings.editContent.internalLink'))
        .setValue(values[FIELDS.INTERNAL_LINK]),
      values,
    ),
};

/** The form for a link to a tab of the support panel. */
export const panelLinkFormBuilder = {
  // The combo box works with the value of an option, so a stored tab such as { value: 'MY_TOPICS',
  // label: 'My Topics' } goes in as 'MY_TOPICS'. PanelLinkPopup turns it back into the option on
  // saving.
  buildForm: (values: PanelLinkValues = {}) =>
    buildLinkForm(
      build
        .newSimpleComboBox({ allowNew: false, isHighlight: true, options: getPanelTabOptions() })
        .setName(FIELDS.PANEL_TAB)
        .setLabel(localize('core.tab'))
        .setValue(values[FIELDS.PANEL_TAB]?.value),
      values,
    ),
};

function buildLinkForm(target: FieldModel, values: InternalLinkValues | PanelLinkValues) {
  const text = build
    .newTextInput()
    .setName(FIELDS.TEXT_TO_DISPLAY)
    .setLabel(localize('core.textToDisplay'))
    .setValue(values[FIELDS.TEXT_TO_DISPLAY])
    .setIsRequired(true);
  const title = build
    .newTextInput()
    .setName(FIELDS.TITLE)
    .setLabel(localize('core.title'))
    .setValue(values[FIELDS.TITLE]);
  // The target becomes required here for both kinds of link, while the title stays optional. A
  // separate one-column layout per field puts the fields below one another.
  const rows = [target.setIsRequired(true), text, title].map((field) =>
    build.newColumnLayout({ layout: 1 }).setFields([field]),
  );
  const widget = build.newWidget().setName(WIDGET.MAIN).setFields(rows);
  return build.newForm().setWidgets([widget]).toPlainObject();
}
