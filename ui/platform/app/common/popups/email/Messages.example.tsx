/*
 * Shows buttons that open the message popup for different kinds of recipients, along with examples
 * of the tag list and the documents popup. The sets of props below differ in the flags that decide
 * which sections the popup offers.
 */
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { TagsView } from '../../../../components/messageTags/TagsView';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { SupportingDocumentsPopup } from '../documents/SupportingDocumentsPopup';
import { SendEmailPopupContainer } from './SendEmailPopupContainer';
import type { SendEmailPopupProps } from './SendEmailPopupProps';

/**
 * Returns a click handler instead of opening the popup, so the element is created at the click and
 * not while the buttons render.
 */
const write = (props: SendEmailPopupProps) => () =>
  ViewPopupService.showPopup({ componentElement: <SendEmailPopupContainer {...props} /> });

/**
 * Names no recipients. A button has to add either ids or the lookup in which the user selects
 * them.
 */
const EMPLOYEES = {
  emailEventId: 'BROADCAST_MESSAGE',
  isEmployee: true,
  isBroadcast: true,
  isEmailTemplate: true,
  isTagsEnabled: true,
  isICalenderEnabled: true,
  isShowAppointmentDateTimeFields: true,
};
/**
 * Without isShowAppointmentDateTimeFields, this combination makes the invitation fixed: its check
 * box is checked and can't be cleared.
 */
const INTERVIEW = {
  emailEventId: 'INTERVIEW',
  isSendSelectedInterviews: true,
  isICalenderEnabled: true,
  fullName: 'Ioana Pătrașcu',
  emailIds: [{ value: 'ioana@example.com' }],
  accountId: 1005,
  interviewsId: [3],
};
const row = { display: 'flex', flexWrap: 'wrap', gap: 12 } as const;

export const Messages = () => (
  <div style={row}>
    <StyledButton
      label="To three employees"
      onClick={write({ ...EMPLOYEES, sendEmailToIds: [1002, 1003, 1004] })}
    />
    <StyledButton
      label="To whom one chooses"
      onClick={write({ ...EMPLOYEES, isEmployeeLookupEnabled: true })}
    />
    <StyledButton label="About an interview" onClick={write(INTERVIEW)} />
    <StyledButton
      label="With resumes"
      onClick={write({ emailEventId: 'APPLICANTS', isSendSelected: true, sendEmailToIds: [2001] })}
    />
  </div>
);

export const Tags = () => <TagsView emailEventId="BROADCAST_MESSAGE" />;

export const Documents = () => (
  <StyledButton
    label="Documents"
    onClick={() =>
      ViewPopupService.showPopup({
        componentElement: (
          <SupportingDocumentsPopup
            objectId={1001}
            objectType="GENERAL"
            isAllowUpload
            isShowDescription
            isCanEmployeeView
          />
        ),
      })
    }
  />
);
