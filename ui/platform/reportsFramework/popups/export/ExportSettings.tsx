/*
 * Shows the fields of an export and reports each change to the parent, which owns the values.
 * There is one line for the file, and a second for the delivery if the company's destinations are
 * enabled; radio buttons then choose between them and the line not chosen is disabled. Changes
 * leave by two routes: file fields and check boxes call `onChange`, while the radio buttons and
 * delivery fields call `onDeliverySettingChange`. Both pass the field's name, so these names must
 * match the keys that the parent expects.
 */
import { localize } from '@tovu/i18n';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButton } from '../../../components/selection/RadioButton';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { ReportExportSettings } from '../../../services/reports/reportViewRecords';
import type { DeliveryDestinationGroup } from './DeliveryDestinationsService';
import {
  type buildPageBreakOptions,
  EXPORT_TYPE_RADIO_VALUES,
  EXPORT_TYPES,
  type ExportOrDeliver,
  isTextFile,
  NUMBER_OF_COPIES_OPTIONS,
} from './exportConstants';
import './ExportSettings.css';
import './texts';

/**
 * Check boxes pass a boolean, select fields and radio buttons a text. The name tells the parent
 * which setting to change.
 */
type Change = (value: string | boolean, name?: string) => void;

export interface ExportSettingsProps {
  exportTypeOptions: ReportExportSettings['export_types'];
  selectedExportType?: string;
  /**
   * Has an effect only with `isDeliverToEnabled`; otherwise there are no radio buttons and the
   * export is a file.
   */
  exportTypeRadio?: ExportOrDeliver;
  showPageBreakField?: boolean;
  /**
   * The first option is 0 for no page break, followed by one for each group level.
   */
  pageBreakOptions: ReturnType<typeof buildPageBreakOptions>;
  selectedPageBreakGroup?: number | string;
  /** Whether the user can also send the report to a delivery destination of the company. */
  isDeliverToEnabled?: boolean;
  deliveryDestinationOptions?: readonly DeliveryDestinationGroup[];
  selectedDeliveryDestination?: number | string;
  selectedNumberOfCopies?: number | string;
  showHeader?: boolean;
  /**
   * The name under which the header check box reports its change. A parent that stores the setting
   * under another key, such as `show_header`, has to pass that key.
   */
  showHeaderPropertyName?: string;
  useUnicode?: boolean;
  /** Called with a field's new value. Select fields pass the value as a text. */
  onChange: Change;
  /**
   * Kept apart from `onChange`, so that delivery choices don't end up among the settings of the
   * file.
   */
  onDeliverySettingChange: Change;
}

/** The settings of an export: the format of the file, or the destination to which it is delivered. */
export function ExportSettings({
  showHeader,
  showHeaderPropertyName = 'displayHeaderFooter',
  useUnicode,
  onChange,
  ...props
}: ExportSettingsProps) {
  // Without destinations the radio value doesn't count, so the export is a file even if
  // `exportTypeRadio` is missing.
  const isFile =
    !props.isDeliverToEnabled || props.exportTypeRadio === EXPORT_TYPE_RADIO_VALUES.EXPORT;
  // CSV without Unicode shows the warning, while Xlsx, CSV with Unicode and a delivery hide it. A
  // missing type counts as no text file.
  const isLossy = isFile && !useUnicode && isTextFile(props.selectedExportType);
  return (
    <div className="c-export-settings">
      <ContextBaseInputFullWidth>
        <FileLine {...props} onChange={onChange} />
        {props.isDeliverToEnabled && <DeliverLine {...props} />}
      </ContextBaseInputFullWidth>
      <div className="c-export-settings__extras">
        <CheckBox
          name={showHeaderPropertyName}
          label={localize('reports.displayHeaderFooter')}
          checked={showHeader}
          onChange={onChange}
        />
        <CheckBox
          name="useUnicode"
          label={localize('reports.useUnicode')}
          checked={useUnicode}
          onChange={onChange}
        />
        {/* The warning about exports without Unicode takes up space while hidden, so that no buttons move. */}
        <div className={isLossy ? undefined : 'e-hidden'}>
          <InlineMessages>
            <InlineMessages.StaticInfo>
              {localize('reports.withoutUnicode')}
            </InlineMessages.StaticInfo>
          </InlineMessages>
        </div>
      </div>
    </div>
  );
}

/**
 * What the two lines share. The header and Unicode settings are left out, since their check boxes
 * stand below both lines and apply to either.
 */
type LineProps = Omit<ExportSettingsProps, 'showHeader' | 'useUnicode'>;

/**
 * The line for a file: format and page break. With destinations enabled it starts with a radio
 * button, and the format gets a shorter label because the radio button already says that a file is
 * exported.
 */
function FileLine({ isDeliverToEnabled, exportTypeRadio, onChange, ...props }: LineProps) {
  // Without destinations the fields stay enabled, whatever the radio value is, since there would
  // be no radio button to enable them with.
  const disabled = isDeliverToEnabled && exportTypeRadio !== EXPORT_TYPE_RADIO_VALUES.EXPORT;
  // Built once because it is used in two places below: inside the tooltip for CSV without quotes,
  // and bare for the other types.
  const fileType = (
    <SelectUnified
      name="selectedExportType"
      label={localize(isDeliverToEnabled ? 'reports.fileFormat' : 'reports.exportFileAs')}
      labelFieldName="display_name"
      valueFieldName="type"
      options={props.exportTypeOptions}
      value={props.selectedExportType}
      disabled={disabled}
      onChange={onChange}
    />
  );
  return (
    <div className="c-export-settings__line">
      {isDeliverToEnabled && (
        <WayChoice
          value={EXPORT_TYPE_RADIO_VALUES.EXPORT}
          label={localize('reports.exportFile')}
          exportTypeRadio={exportTypeRadio}
          onDeliverySettingChange={props.onDeliverySettingChange}
        />
      )}
      {props.selectedExportType === EXPORT_TYPES.CSV_WITHOUT_QUOTES ? (
        <ContextInfoWithTooltip
          iconType="info"
          text={localize('core.tooltip.csvExport')}
          styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
        >
          {fileType}
        </ContextInfoWithTooltip>
      ) : (
        fileType
      )}
      {props.showPageBreakField && (
        <SelectUnified
          name="page_break_group"
          label={localize('reports.pageBreak')}
          options={props.pageBreakOptions}
          value={props.selectedPageBreakGroup}
          disabled={disabled}
          onChange={onChange}
        />
      )}
    </div>
  );
}

/**
 * The line for a delivery: destination and number of copies. It is rendered only when destinations
 * are enabled, so unlike the file line it needs to look just at the radio value.
 */
function DeliverLine({
  exportTypeRadio,
  onDeliverySettingChange,
  ...props
}: Omit<LineProps, 'onChange'>) {
  // A missing radio value disables these fields too, until the user chooses to deliver.
  const disabled = exportTypeRadio !== EXPORT_TYPE_RADIO_VALUES.DELIVER;
  return (
    <div className="c-export-settings__line">
      <WayChoice
        value={EXPORT_TYPE_RADIO_VALUES.DELIVER}
        label={localize('reports.deliverTo')}
        exportTypeRadio={exportTypeRadio}
        onDeliverySettingChange={onDeliverySettingChange}
      />
      <SelectUnified
        name="deliveryDestination"
        label={localize('core.deliveryDestination')}
        labelFieldName="display_name"
        valueFieldName="id"
        isAscending
        options={props.deliveryDestinationOptions}
        value={props.selectedDeliveryDestination}
        disabled={disabled}
        onChange={onDeliverySettingChange}
      />
      <SelectUnified
        name="numberOfCopies"
        label={localize('reports.numberOfCopies')}
        isAscending
        options={NUMBER_OF_COPIES_OPTIONS}
        value={props.selectedNumberOfCopies}
        disabled={disabled}
        onChange={onDeliverySettingChange}
      />
    </div>
  );
}

/**
 * Takes the current choice as well as the button's own value, since the button is checked when the
 * two are equal.
 */
interface WayChoiceProps
  extends Pick<ExportSettingsProps, 'exportTypeRadio' | 'onDeliverySettingChange'> {
  value: ExportOrDeliver;
  label: string;
}

/**
 * One of the two radio buttons that choose between file and delivery. They share a name, which
 * makes them one group, and each reports its own fixed value. The checked state comes from the
 * parent, so a click shows only after the parent has stored the new value.
 */
const WayChoice = ({ value, label, exportTypeRadio, onDeliverySettingChange }: WayChoiceProps) => (
  <div className="c-export-settings__way">
    <RadioButton
      name="exportTypeRadio"
      value={value}
      label={label}
      checked={exportTypeRadio === value}
      onChange={() => onDeliverySettingChange(value, 'exportTypeRadio')}
    />
  </div>
);
