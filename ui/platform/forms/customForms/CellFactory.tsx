/*
 * Turns the value of a form field into read-only output, chosen by the field's type. Special types
 * and types that refer to a record or list entry are handled first, and the switch covers the
 * plain ones. Checkboxes, radio buttons and signatures have components of their own, which are
 * exported for use elsewhere.
 */
import { localize } from '@tovu/i18n';
import { HtmlContent } from '../../components/display/HtmlContent';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { formatTime } from '../../core/dates/dateFormatUtils';
import { fdate } from '../../core/dates/userDates';
import { fnum } from '../../core/numbers/userNumbers';
import {
  type ChosenRecord,
  CUSTOM_FORM_FIELD_TYPE,
  type CustomFormField,
  getListedId,
  isCostCenter,
  isIdType,
  isProfile,
  isSameId,
} from './customFormTypes';
import { readWhole } from './readCustomForm';
import './texts';

const TYPE = CUSTOM_FORM_FIELD_TYPE;

/** Renders the value of a field as it appears on the page of a scanned form. */
export function CellFactory({ field }: { field: CustomFormField }) {
  const { type, value, list, size } = field;
  if (!type) return null;
  // Only null and undefined become empty, so 0 and false keep their text.
  const text = value === null || value === undefined ? '' : String(value);
  if (type === TYPE.CONTACTS) {
    return (
      <InlineMessages>
        <InlineMessages.Info>{localize('hr.useManageContacts')}</InlineMessages.Info>
      </InlineMessages>
    );
  }
  if (type === TYPE.JOB_DESCRIPTION) {
    return (
      <div style={{ ...size, overflow: 'hidden' }}>
        <HtmlContent content={text} containerTag="div" />
      </div>
    );
  }
  // Has to come before the list check, since a cost center can have a list too, while its value is
  // a record with a name.
  if (isCostCenter(type)) return getName(value);
  // Types that start with the pay grade's name go this way even without a list. getListedId
  // reduces the value to the id by which the entry is found.
  if (list?.items || type.startsWith(TYPE.PAY_GRADE)) {
    return findInList(field, getListedId(type, value));
  }
  if (isProfile(type)) return getName(value);
  // Shows the prepared preview instead of the value, so the full number doesn't appear on the
  // page.
  if (isIdType(type)) return field.previewField ?? '';

  switch (type) {
    case TYPE.TIME:
      return formatTime(text);
    case TYPE.MONEY:
      // An amount that is stored as text, such as "1,000", is shown unchanged.
      return typeof value === 'number' ? fnum(value) : text;
    case TYPE.DATE:
    case TYPE.DATE_SUBMITTED:
      // An empty date returns here as an empty text, without reaching fdate.
      return text && fdate(text);
    case TYPE.CHECKBOX:
      return <PreviewFieldBool checked={Boolean(value)} type={type} />;
    case TYPE.RADIO_BUTTON:
      // The value is the id of the selected button, so a button is checked if that id is its own.
      return <PreviewFieldBool checked={isSameId(value, field.id)} type={type} />;
    case TYPE.LABEL:
      return <HtmlContent content={text} />;
    case TYPE.SYSTEM_ACCOUNT:
      return null;
    case TYPE.SIGN:
      return <WetFieldPreview field={field} />;
    case TYPE.TEXT:
      return <div className="c-preview-field__text">{text}</div>;
    default:
      return text;
  }
}
CellFactory.displayName = 'CellFactory';

const getName = (value: CustomFormField['value']) =>
  (value as ChosenRecord | null)?.display_name ?? '';

/** The text of the list's selected entry, or the typed text if the list accepts new entries. */
function findInList({ list, allow_new }: CustomFormField, id: unknown) {
  const entry = list?.items?.find((item) => isSameId(item.id, id));
  // An id that isn't in the list shows nothing, unless new entries are allowed; then the value is
  // itself the text.
  return entry ? (entry.value ?? '') : allow_new ? String(id ?? '') : '';
}

/** A picture of a checkbox or radio button. */
export const PreviewFieldBool = ({ checked, type }: { checked: boolean; type: string }) => (
  <div
    className={`c-preview-field__${type === TYPE.CHECKBOX ? 'checkbox' : 'radio'} m-${checked ? '' : 'not-'}checked`}
    role="img"
    aria-label={localize(checked ? 'hr.ticked' : 'hr.notTicked')}
  />
);
PreviewFieldBool.displayName = 'PreviewFieldBool';

/** The signature, or the signer's name. Shows the field's name until the field is signed. */
export function WetFieldPreview({ field }: { field: CustomFormField }) {
  const { value, name, size, signatureImg, signedBy, signedAt } = field;
  // A signature field has a number as its value. Without one, or with 0, it counts as unsigned.
  if (!readWhole(value)) return name;
  const signer = signedBy || localize('hr.signed');
  // Without an image, the name and the date are joined by a comma. An empty date is dropped, so no
  // comma is left dangling.
  if (!signatureImg) return [signer, fdate(signedAt)].filter(Boolean).join(', ');
  return (
    <div className="signature-wrap">
      <img
        src={`data:image/png;base64,${signatureImg}`}
        alt={signer}
        style={{ height: size.height }}
      />
    </div>
  );
}
WetFieldPreview.displayName = 'WetFieldPreview';
