/** The types of cells that every report can render. */
export const CONV_TYPE = {
  LINK: 'link',
  LINK_LIST: 'link-list',
  CHECKBOX: 'checkbox',
  AGGREGATED_CONTROL_COLUMNS: 'aggregated-control-columns',
} as const;

/**
 * Turns a block of words into a list, with any run of blanks and line breaks as one separator, so
 * the lists below may wrap anywhere. Without `trim`, the line break that opens each block would
 * yield an empty first word, and the sets would then contain an empty type. For example, a line
 * break followed by "email-pst form-preview" gives just those two words. Types are matched as
 * written, so hyphens and underscores must stay as they are. A type in the first set needs no
 * entry in the second, which includes the first.
 */
const listWords = (words: string) => words.trim().split(/\s+/);

/** Types of cells that reports can't render themselves. Only the page around a report can. */
export const CONV_TYPE_NOT_LOADED: ReadonlySet<string> = new Set(
  listWords(`
  email-pst form-preview void-payroll clone-persona intuit-results form-custom-link
  payroll-messages view-tor-audit-info mark-alert-complete tax-report-messages
  edit-fairness-profile view-profile-accounts clone-fairness-profile view_uploaded_document
  view-cost-center-accounts edit-fairness-profile-rule delete-object-job-req-template
  show-position-rate-item-headcount delete-object-offer-letter-template`),
);

/** Types of cells that the page around a report can render with its own converter. */
export const CONV_TYPE_CUSTOM: ReadonlySet<string> = new Set([
  ...CONV_TYPE_NOT_LOADED,
  ...listWords(`
  bradford-factor clone-earning-object clone-object-with-message
  clone-benefit-plan-with-message clone-onboarding-profile clone-schedule-planner
  clone-schedule-planner-template clone-survey clone-trigger communication-types
  company-exceptions-abbrev delete-content download-signed-offer corrections-list copy_goal
  day-info delete-account-deductions delete-earning delete-object-locked delete-payout-request
  delete-object-with-message delete-schedule-entry delete-schedule-planner
  delete-schedule-shift delete-shift-template delete-court-order
  deactivate-schedule-from-all-scheduled edit-accrual-balance edit-checklist
  edit-checklist-applicant edit-content-widget edit-courier edit-daily-schedule
  edit-email-setting edit-internal-status edit-job-change-history-record
  edit-pmp-additional-earning-record edit-account-deduction edit-loa-balances edit-punch
  edit-report-setting edit-saved-list edit-schedule-entry edit-schedule-shift
  edit-time-off-request edit-shift-template edit-payout-request edit-balance-transfer
  delete-balance-transfer email-job-req employee-list employee-profile-popup
  execute-accrual-balance export-link external-pay-statement-preview pay-statement-recalc
  pay-statement-open pay-statement-close generate-schedule-planner history-calculate-tracing
  job-posted-date knockout-answer merit-guideline payment-warehouse-files-download
  payment-warehouse-files-sign-off payment-warehouse-files-create-export-file
  payment-warehouse-files-send-to-bank delete-managed-cost-center edit-managed-cost-center
  payment-warehouse-aft-files-download payroll-validation-mark points-modifications
  preview-timesheet project-status request-external-status resume-text wotc-status
  rollback-accrual-balance run-pay-prep run-tax-export show-aca-data-detailed
  show-aca-data-form1094 show-comments show-employees-headcount timesheet-approval-history
  vendor-check view-accrual-balances view-content-widget view-edit-dashboard-view
  view-ezb-order view-mailbox-item view-onboarding-profile-accounts view-questionnaire
  view-request-peers view-scheduled-people-report void-pay-statement
  weekly-schedule-cost-centers weekly-schedule-day weekly-schedule-lunch time-off-roster-cell
  goal_percentage switch-company show-associated-profiles api-call-history two-factor-request
  terminal-current-accounts show-pallo-panel fatigue-flag view-learning-accounts go-to-item
  quenta-learning-item-name edit-payroll-notes initiate-review edit-history-succession-plan
  edit-current-succession-plan view-nfc-tag attendance-status employee-job-description-report
  eoi-review-status eoi-edit-details eoi-document-download
  view-external-benchmarks-profile-accounts login-as-account view-associated-account
  payroll-comparison-positive-negative-text timesheet-tsr-errors counter-attachments
  db-cloner-download job-status expense-item custom-objects-report-links
  clone-beacon view-beacon-accounts year-end-tax-files-p60`),
]);
