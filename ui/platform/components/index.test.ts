/*
 * Compares what the library's entry exports at runtime with a fixed list of names. The two
 * directions are treated differently: an export that is not in the list fails the test, while a
 * listed name without an export is only reported on the console. A new public component therefore
 * needs an entry in the list as well as an export. Exported types leave no trace at runtime, so
 * they are not covered.
 */
import { expect, test } from 'vitest';
import * as library from './index';

/** All exports of the component library that code outside of it may use. */
const NAMES = `
  Button Button2 StyledButton IconButton CloseIconButton AddButton ArrowButton BackButton
  ExpandButton FullScreenButton InlineButton SplitButton CollapsibleButtonsGroup AIButton
  BUTTON_VARIANT
  FormGridItemCombo Section SimpleGroup ContextInfoWithTooltip LayoutColumns FlexGrid Iframe
  Accordion AutoSizer Card2 Carousel HtmlContent HighlightedText Spinner Icon IllustrativeIcon
  ProgressBar JobProgressBar
  INPUT_WIDTH_SETTINGS
  Modal MODAL_TYPE
  ViewPopupService PopupWrapper PopupHeader PopupBody PopupFooter POPUP_WIDTH PopupPortal
  SidePanel SidePanelHeader SidePanelBody SidePanelFooter SidePanelService
  SimplePopover Popover ActionsPopover ActionsList ActionsPopoverSeparator FilterActionsPopover
  MenuPopover Tooltip
  InlineMessages INLINE_MESSAGES_TYPES ErrorInlineMessage InfoInlineMessage SuccessInlineMessage
  WarningInlineMessage ErrorInlineAlert InfoInlineAlert ToastMessages ErrorBoundary
  Form FormControl FormItemControl buildInternalErrors FieldGroup
  TextInput TextInputControl TextAreaUnified TextAreaUnifiedControl SearchInput
  RealTimeSearchInput
  NumInput NumInputControl TimeInput2 TimeInputControl TimeInputControl2 BulkTimeInputUnified
  BulkTimeInputControl DatePickerUnified DatePickerControl InlineCalendar
  CheckBox CheckBoxControl CheckBoxGroup SelectAllCheckbox Toggle2 ToggleControl RadioButton
  RadioButtonControl RadioButtonGroup RadioButtonGroupControl SelectUnified SelectControl
  ComboBox SimpleComboBox CostCenterSelect ColorPicker ColorPalettePickerContainer FileInput
  FileUpload Pill SelectableCard SelectableCardGroup SelectionPopup
  AvailableCurrentMultiSelectComponent Week
  SingleSelectLookup SingleSelectLookupControl MultiSelectLookup LookupSearch
  EmployeeSingleSelectLookup EmployeeMultiSelectLookup ApplicantMultiSelectLookup
  CostCenterMultiSelectLookup DirectDepositBankAccountLookup ReceivingBankSingleSelectLookup
  VendorSingleSelectLookup HRSurveySingleSelectLookup RISK_FACTOR_LOOKUP createRiskFactorSelect
  ReportLookupDataProvider SingleSelectReportLookupPopup EmployeeSingleSelectReportLookup
  EmployeeSingleSelectReportLookupControl EmployeeMultiSelectReportLookup
  JobRequisitionSingleSelectReportLookup PayrollSingleSelectReportLookup
  EmployeeLookupInput UserPicture
  PageLayout AnchorLinksLayout GlobalPanel Link SimpleLink IconLink ExternalLink ClassicLink
  List Pagination Pagination2 ResizePanel TabsNav Tab TabsSet withDirtyStateWarning
  withPropsConversion
  Table SimpleTable TableWithSearchHighlighting COLUMN_ALIGNMENT NoData TableNoData Tag Template
  TextEditor Markdown StyledIcon ShowMoreGroup ShareButton NotesButton UploadedFilesContent
  ChatInput AiLoader AiAgentSuggestedActionButton AttachmentsButton NavixLogo
  AdvancedFilter
`
  .trim()
  .split(/\s+/);

test('the entry offers what it should, and nothing else', () => {
  // The namespace object holds one entry for each runtime export, under its public name. Two
  // exports from the same file, such as Tab and TabsSet, count separately.
  const offered = Object.entries(library);
  // Comparing the filtered pairs with an empty list, rather than counting them, makes a failure
  // show the names concerned. A listed name whose value is undefined fails here too.
  expect(offered.filter(([name, value]) => !NAMES.includes(name) || !value)).toEqual([]);
  // This looks only at whether the name exists, as the line above has already dealt with empty
  // values. The list is trimmed before it is split, otherwise empty strings at its ends would
  // appear here as missing names.
  const missing = NAMES.filter((name) => !(name in library));
  if (missing.length)
    console.info(`${missing.length} names are still to come: ${missing.join(', ')}`);
});
