/*
 * Renders the page and content settings of an export as a controlled form that keeps no values of
 * its own. Values come in through extraExportSettings, and an edit goes out through
 * onChangeExtraSettings as the new value followed by the setting's name. Margins and the dash are
 * objects, so changing one part of them sends the whole object. An error in the dash is shown
 * twice: as a message above both groups and at the text field itself.
 */
import { localize } from '@tovu/i18n';
import { memo, useId } from 'react';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { NumInput } from '../../../components/formControls/numbers/NumInput';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButton } from '../../../components/selection/RadioButton';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { capitalize } from '../../../core/text/stringUtils';
import type {
  ChangeExtraSetting,
  ExtraExportSettingsForm,
} from './ExportExtraSettingsStateService';
import {
  EXTENDED_FONT_SIZE_OPTIONS,
  FONT_SIZE_OPTIONS,
  listLandscapeSettings,
  listPageBreakOptions,
} from './exportOptions';
import './AdvancedExportSettings.css';
import './texts';

/**
 * Without isExtraFontSizeAllowed, the font size list is the ordinary one and not the extended one.
 */
export interface AdvancedExportSettingsProps {
  extraExportSettings: ExtraExportSettingsForm;
  isExtraFontSizeAllowed?: boolean;
  onChangeExtraSettings: ChangeExtraSetting;
}

/** The page settings of exported files, and what the files contain beside the rows. */
export const AdvancedExportSettings = memo(function AdvancedExportSettings(
  props: AdvancedExportSettingsProps,
) {
  // memo compares the props by identity, so an edit has to come back as a new extraExportSettings
  // object. A form changed in place would leave the old values on screen.
  return (
    <div className="c-advanced-export">
      {props.extraExportSettings.dash.hasError && (
        <InlineMessages>
          <InlineMessages.Error>
            {localize('core.pleaseFillRequired', {
              fieldLabel: localize('reports.exportDashText'),
            })}
          </InlineMessages.Error>
        </InlineMessages>
      )}
      <div className="c-advanced-export__columns">
        <ContextBaseInputFullWidth>
          <PageSettings {...props} />
          <ContentSettings {...props} />
        </ContextBaseInputFullWidth>
      </div>
    </div>
  );
});

/**
 * Each side serves as a key of the margins and as a part of other names: top gives the field
 * margin_top and the label reports.marginSides.top. The order here is the order of the fields.
 */
const SIDES = ['top', 'right', 'bottom', 'left'] as const;
/**
 * Limits how many characters can be typed into a margin field, not how wide the margin may be.
 */
const MARGIN_LENGTH = 15;

/**
 * Selects work with option values, which are converted on the way in and out. The layout uses the
 * texts “true” and “false”: a portrait_mode that isn't exactly true is shown as “false”, and
 * picking “true” sends the boolean. The page break group is sent as a number, and a missing one is
 * shown as 0.
 */
function PageSettings({
  extraExportSettings: form,
  isExtraFontSizeAllowed,
  onChangeExtraSettings,
}: AdvancedExportSettingsProps) {
  // An edit copies the other sides before it replaces its own: with top 10 and left 5, typing 12
  // for the top sends top 12 and left 5. Without the copy, the other sides would be lost. A side
  // without a value is shown as an empty field, while 0 stays 0.
  const { value: margins } = form.margins;
  return (
    <div className="c-advanced-export__group">
      <SelectUnified
        name="portrait_mode"
        label={localize('reports.layout')}
        options={listLandscapeSettings()}
        value={String(form.portrait_mode.value === true)}
        onChange={(text) => onChangeExtraSettings(text === 'true', 'portrait_mode')}
      />
      <fieldset>
        <legend className="c-advanced-export__legend">{localize('reports.margins')}</legend>
        <div className="c-advanced-export__margins">
          {SIDES.map((side) => (
            <NumInput
              key={side}
              name={`margin_${side}`}
              label={localize(`reports.marginSides.${side}`)}
              maxlength={MARGIN_LENGTH}
              value={margins[side] ?? null}
              onChange={(margin) =>
                onChangeExtraSettings({ ...margins, [side]: margin }, 'margins')
              }
            />
          ))}
        </div>
      </fieldset>
      <ContextInfoWithTooltip
        iconType="info"
        text={localize('reports.appliesToPdfAndHtml')}
        styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
      >
        <SelectUnified
          name="font_size"
          label={localize('reports.fontSize')}
          options={isExtraFontSizeAllowed ? EXTENDED_FONT_SIZE_OPTIONS : FONT_SIZE_OPTIONS}
          value={form.font_size.value}
          onChange={(size) => onChangeExtraSettings(size, 'font_size')}
        />
      </ContextInfoWithTooltip>
      <SelectUnified
        name="page_break_group"
        label={localize('reports.pageBreak')}
        options={listPageBreakOptions()}
        value={form.page_break_group.value ?? 0}
        onChange={(group) => onChangeExtraSettings(Number(group), 'page_break_group')}
      />
    </div>
  );
}

/**
 * The header's box is compared with false, so it is checked even when show_header has no value
 * yet. Column names and totals have no such default and show their value as it is.
 */
const ContentSettings = ({
  extraExportSettings: form,
  onChangeExtraSettings,
}: AdvancedExportSettingsProps) => (
  <div className="c-advanced-export__group">
    <CheckBox
      name="show_header"
      label={localize('reports.displayHeaderFooter')}
      checked={form.show_header.value !== false}
      onChange={(isShown) => onChangeExtraSettings(isShown, 'show_header')}
    />
    <CheckBox
      name="column_names"
      label={localize('reports.displayColumnsNames')}
      checked={form.column_names.value}
      onChange={(isShown) => onChangeExtraSettings(isShown, 'column_names')}
    />
    <DashChoice dash={form.dash} onChange={(dash) => onChangeExtraSettings(dash, 'dash')} />
    <CheckBox
      name="show_totals"
      label={localize('reports.displayTotals')}
      checked={form.show_totals.value}
      onChange={(isShown) => onChangeExtraSettings(isShown, 'show_totals')}
    />
  </div>
);

/**
 * Longest custom text in characters: “n/a” fits, “none” doesn't.
 */
const DASH_LENGTH = 3;

/**
 * The dash comes in with its error flag, but onChange sends the value alone, so the flag has to be
 * worked out by the owner of the form.
 */
interface DashChoiceProps {
  dash: ExtraExportSettingsForm['dash'];
  onChange: (dash: ExtraExportSettingsForm['dash']['value']) => void;
}

/** Lets the user choose the text for empty cells in exported files. */
function DashChoice({ dash: { value, hasError }, onChange }: DashChoiceProps) {
  // A generated id ties the heading to the radio group and stays unique if the form is rendered
  // more than once on a page.
  const headingId = useId();
  const { isDefault, isEmpty, custom } = value;
  // Custom is the state in which neither flag is set, so no third flag can contradict the other
  // two. Choosing it sends an empty text, which enables the field, and typing “-” then sends both
  // flags as false with custom “-”. The other two choices send null, so a text typed earlier is
  // dropped and doesn't return when the user switches back.
  const isCustom = !isDefault && !isEmpty;
  return (
    <div role="radiogroup" aria-labelledby={headingId} className="c-advanced-export__dash">
      <ContextInfoWithTooltip iconType="info" text={localize('reports.usedInEmptyCells')}>
        <h3 id={headingId}>{localize('reports.exportDashAs')}</h3>
      </ContextInfoWithTooltip>
      <RadioButton
        name="export_dash"
        value="default_dash"
        label={capitalize(localize('reports.default'))}
        checked={isDefault}
        onChange={() => onChange({ isDefault: true, isEmpty: false, custom: null })}
      />
      <RadioButton
        name="export_dash"
        value="empty_dash"
        label={localize('reports.empty')}
        checked={isEmpty}
        onChange={() => onChange({ isDefault: false, isEmpty: true, custom: null })}
      />
      <div className="c-advanced-export__custom-dash">
        <RadioButton
          name="export_dash"
          value="custom_dash"
          label={localize('reports.custom')}
          checked={isCustom}
          onChange={() => onChange({ isDefault: false, isEmpty: false, custom: '' })}
        />
        <TextInput
          name="export_dash_as"
          ariaLabel={localize('reports.exportDashText')}
          required
          maxlength={DASH_LENGTH}
          value={custom}
          error={hasError}
          disabled={!isCustom}
          onChange={(text) => onChange({ isDefault: false, isEmpty: false, custom: text })}
        />
      </div>
    </div>
  );
}
