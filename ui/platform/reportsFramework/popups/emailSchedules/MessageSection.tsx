/*
 * Lays out the part of the schedule form that sets the attachment, the sender, the message and the
 * row limits. It holds no state: values come from config, and the fields hand their changes to
 * onChange. The chosen format feeds back into the form, since it helps to set the row limit and
 * decides whether the password has a hint. Explained wraps the fields that can have such a hint.
 */
import { localize } from '@tovu/i18n';
import type { ReactElement } from 'react';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { NumInputControl } from '../../../components/formControls/numbers/NumInputControl';
import { PasswordInput } from '../../../components/formControls/password/PasswordInput';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../components/layout/SimpleGroup';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { TextEditor } from '../../../components/textEditor/TextEditor';
import type { ReportEmailSettings } from '../../../services/reports/reportViewRecords';
import type { SectionProps } from './EmailSchedulePopup';
import {
  EMAIL_SCHEDULE_PASSWORD_MAX_LENGTH,
  getRowLimit,
  getRowLimitTooltip,
  LOCKABLE_FORMAT,
  MIN_ROWS_MAX_LIMIT,
  withFormat,
} from './emailConfigs';
import './texts';

interface MessageSectionProps extends SectionProps {
  /**
   * Serves both as the options of the format field and as the source for the row limit. The type
   * is the stored value, the display_name the visible one.
   */
  formatTypes: NonNullable<ReportEmailSettings['format_types']>;
  /**
   * Goes into both getRowLimit and the format tooltip, so the number field and the hint start from
   * the same ceiling.
   */
  maxRowLimit: number;
}

/** What stands in the email, and the file that comes with it. */
export function MessageSection({
  config,
  formatTypes,
  maxRowLimit,
  onChange,
}: MessageSectionProps) {
  // Without an attachment, both controls still get a string. The password field writes the
  // attachment as a whole, so format has to go along with the new password; otherwise typing a
  // password would drop the chosen format.
  const { format = '', password = '' } = config.attachment ?? {};
  // If no format type matches, getRowLimit gets undefined and has only maxRowLimit to go by. The
  // resulting max bounds the field for the largest number of rows, and the label goes into that
  // field's caption.
  const limit = getRowLimit(
    maxRowLimit,
    formatTypes.find(({ type }) => type === format),
  );
  // This is a text key, which Explained localizes. Without one, the format field's tooltip is
  // disabled.
  const formatTooltip = getRowLimitTooltip(maxRowLimit);
  // A new format goes through withFormat, which gets the whole config, while the other fields
  // report only what they change. Both row numbers are whole: the minimum to send may be 0,
  // whereas the maximum is required and lies between MIN_ROWS_MAX_LIMIT and limit.max.
  return (
    <SimpleGroup title={localize('reports.email')} hasSeparator={false}>
      <LayoutColumns layout={2} isForm noPadding>
        <Explained text={formatTooltip} title="reports.reportFormat">
          <SelectUnifiedControl
            name="format"
            label={localize('reports.reportFormat')}
            labelFieldName="display_name"
            valueFieldName="type"
            options={formatTypes}
            value={format}
            onChange={(type) => onChange(withFormat(config, type as string))}
          />
        </Explained>
        <Explained
          text={format === LOCKABLE_FORMAT ? undefined : 'reports.reportSchedulePasswordInfo'}
          title="reports.optionalPassword"
        >
          <PasswordInput
            name="password"
            label={localize('reports.optionalPassword')}
            maxLength={EMAIL_SCHEDULE_PASSWORD_MAX_LENGTH}
            value={password}
            onChange={(text) => onChange({ attachment: { format, password: text } })}
          />
        </Explained>
        <TextInputControl
          name="from_email"
          type="email"
          label={localize('reports.fromEmailAddress')}
          value={config.from_email}
          onChange={(from_email) => onChange({ from_email })}
        />
        <CheckBox
          name="show_header_footer"
          label={localize('reports.displayHeaderFooter')}
          checked={config.show_header_footer === true}
          onChange={(show_header_footer) => onChange({ show_header_footer })}
        />
      </LayoutColumns>
      <LayoutColumns layout={1} isForm noPadding noMaxWidth>
        <TextInputControl
          name="title"
          label={localize('reports.messageTitle')}
          value={config.title}
          onChange={(title) => onChange({ title })}
        />
        <TextEditor
          name="body"
          label={localize('reports.messageBody')}
          isVideoEnabled={false}
          value={config.body}
          onChange={(body) => onChange({ body })}
        />
      </LayoutColumns>
      <LayoutColumns layout={2} isForm noPadding>
        <Explained text="reports.minimumRowsToSendTooltip" title="reports.minimumRowsToSend">
          <NumInputControl
            name="min_rows_to_send"
            label={localize('reports.minimumRowsToSend')}
            fraction={0}
            min={0}
            value={config.min_rows_to_send}
            onChange={(min_rows_to_send) => onChange({ min_rows_to_send })}
          />
        </Explained>
        <NumInputControl
          name="rows_max_limit"
          label={localize('reports.maximumRowsToSend', [limit.label])}
          required
          fraction={0}
          min={MIN_ROWS_MAX_LIMIT}
          max={limit.max}
          value={config.rows_max_limit}
          onChange={(rows_max_limit) => onChange({ rows_max_limit })}
        />
      </LayoutColumns>
    </SimpleGroup>
  );
}

interface ExplainedProps {
  /** The text key of the explanation. Without a text, the field has no explanation. */
  text?: string;
  /**
   * Also a text key. It is required even where text is missing, since Explained localizes it in
   * either case.
   */
  title: string;
  children: ReactElement;
}

/** A field with an explanation beside it, where there is one. */
const Explained = ({ text, title, children }: ExplainedProps) => (
  <ContextInfoWithTooltip
    iconType="info"
    text={text && localize(text)}
    textTitle={localize(title)}
    isDisabled={!text}
    styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
  >
    {children}
  </ContextInfoWithTooltip>
);
