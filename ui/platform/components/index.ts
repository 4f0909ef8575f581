/** Code outside the component library imports this file. Code inside imports the single files. */

export { AdvancedFilter } from './advancedFilter/AdvancedFilter';
export { AvailableCurrentMultiSelectComponent } from './availableItems/AvailableCurrentMultiSelectComponent';
export { CollapsibleButtonsGroup } from './buttonRows/CollapsibleButtonsGroup';
export { SplitButton } from './buttonRows/SplitButton';
export { AddButton } from './buttons/AddButton';
export { AIButton } from './buttons/AIButton';
export { ArrowButton } from './buttons/ArrowButton';
export { BackButton } from './buttons/BackButton';
export { Button } from './buttons/Button';
export { Button2 } from './buttons/Button2';
export { BUTTON_VARIANT } from './buttons/buttonConstants';
export { CloseIconButton } from './buttons/CloseIconButton';
export { ExpandButton } from './buttons/ExpandButton';
export { FullScreenButton } from './buttons/FullScreenButton';
export { IconButton } from './buttons/IconButton';
export { InlineButton } from './buttons/InlineButton';
export { StyledButton } from './buttons/StyledButton';
export { Card2 } from './cards/Card2';
export { SelectableCard } from './cards/SelectableCard';
export { SelectableCardGroup } from './cards/SelectableCardGroup';
export { AiAgentSuggestedActionButton } from './chat/AiAgentSuggestedActionButton';
export { AiLoader } from './chat/AiLoader';
export { ChatInput } from './chat/ChatInput';
export { ColorPalettePickerContainer } from './colors/ColorPalettePickerContainer';
export { ColorPicker } from './colors/ColorPicker';
export { ComboBox } from './comboBoxes/ComboBox';
export { SimpleComboBox } from './comboBoxes/SimpleComboBox';
export { CostCenterMultiSelectLookup } from './costCenters/CostCenterMultiSelectLookup';
export { CostCenterSelect } from './costCenters/CostCenterSelect';
export { Accordion } from './display/Accordion';
export { AttachmentsButton } from './display/AttachmentsButton';
export { AutoSizer } from './display/AutoSizer';
export { Carousel } from './display/Carousel';
export { HighlightedText } from './display/HighlightedText';
export { HtmlContent } from './display/HtmlContent';
export { Iframe } from './display/Iframe';
export { JobProgressBar } from './display/JobProgressBar';
export { NoData } from './display/NoData';
export { ProgressBar } from './display/ProgressBar';
export { ShowMoreGroup } from './display/ShowMoreGroup';
export { Spinner } from './display/Spinner';
export { StyledIcon } from './display/StyledIcon';
export { Tag } from './display/Tag';
export { Template } from './display/Template';
export { EmployeeLookupInput } from './employeesSelector/EmployeeLookupInput';
export { FileInput } from './files/FileInput';
export { FileUpload } from './files/FileUpload';
export { UploadedFilesContent } from './files/UploadedFilesContent';
export { InlineCalendar } from './formControls/calendar/InlineCalendar';
export { Form } from './formControls/control/Form';
export { FormControl } from './formControls/control/FormControl';
export { FormItemControl } from './formControls/control/FormItemControl';
export { buildInternalErrors } from './formControls/control/fieldErrors';
export { DatePickerControl } from './formControls/dates/DatePickerControl';
export { DatePickerUnified } from './formControls/dates/DatePickerUnified';
export { FieldGroup } from './formControls/inputs/FieldGroup';
export { TextAreaUnified } from './formControls/inputs/TextAreaUnified';
export { TextAreaUnifiedControl } from './formControls/inputs/TextAreaUnifiedControl';
export { TextInput } from './formControls/inputs/TextInput';
export { TextInputControl } from './formControls/inputs/TextInputControl';
export { NumInput } from './formControls/numbers/NumInput';
export { NumInputControl } from './formControls/numbers/NumInputControl';
export { RealTimeSearchInput } from './formControls/search/RealTimeSearchInput';
export { SearchInput } from './formControls/search/SearchInput';
export { BulkTimeInputControl } from './formControls/time/BulkTimeInputControl';
export { BulkTimeInputUnified } from './formControls/time/BulkTimeInputUnified';
export { TimeInput2 } from './formControls/time/TimeInput2';
export { TimeInputControl, TimeInputControl2 } from './formControls/time/TimeInputControl';
export { GlobalPanel } from './globalPanel/GlobalPanel';
export { Icon } from './icons/Icon';
export { IllustrativeIcon } from './icons/IllustrativeIcon';
export { NavixLogo } from './icons/NavixLogo';
export { INPUT_WIDTH_SETTINGS } from './LibraryConstants';
export { FlexGrid } from './layout/FlexGrid';
export { FormGridItemCombo } from './layout/FormGridItemCombo';
export { LayoutColumns } from './layout/LayoutColumns';
export { List } from './layout/List';
export { Section } from './layout/Section';
export { SimpleGroup } from './layout/SimpleGroup';
export { ClassicLink } from './links/ClassicLink';
export { ExternalLink } from './links/ExternalLink';
export { IconLink } from './links/IconLink';
export { Link } from './links/Link';
export { SimpleLink } from './links/SimpleLink';
export {
  ApplicantMultiSelectLookup,
  DirectDepositBankAccountLookup,
  EmployeeMultiSelectLookup,
  EmployeeSingleSelectLookup,
  ReceivingBankSingleSelectLookup,
  VendorSingleSelectLookup,
} from './lookups/entities/EntityLookups';
export { LookupSearch } from './lookups/lookupSearch/LookupSearch';
export { MultiSelectLookup } from './lookups/MultiSelectLookup';
export { createRiskFactorSelect } from './lookups/riskFactor/createRiskFactorSelect';
export { RISK_FACTOR_LOOKUP } from './lookups/riskFactor/riskFactorLookup';
export { SingleSelectLookup } from './lookups/SingleSelectLookup';
export { SingleSelectLookupControl } from './lookups/SingleSelectLookupControl';
export { SelectionPopup } from './lookups/selectionPopup/SelectionPopup';
export {
  EmployeeMultiSelectReportLookup,
  EmployeeSingleSelectReportLookup,
  EmployeeSingleSelectReportLookupControl,
  HRSurveySingleSelectLookup,
  JobRequisitionSingleSelectReportLookup,
  PayrollSingleSelectReportLookup,
  ReportLookupDataProvider,
  SingleSelectReportLookupPopup,
} from './lookupsReportBased/catalog/ReportBasedLookups';
export { Markdown } from './markdown/Markdown';
export { ErrorBoundary } from './messages/ErrorBoundary';
export { ErrorInlineAlert, InfoInlineAlert } from './messages/InlineAlert';
export { InlineMessages } from './messages/InlineMessages';
export { INLINE_MESSAGES_TYPES } from './messages/inlineMessageConstants';
export {
  ErrorInlineMessage,
  InfoInlineMessage,
  SuccessInlineMessage,
  WarningInlineMessage,
} from './messages/messageKinds';
export { ToastMessages } from './messages/ToastMessages';
export { Modal } from './modals/Modal';
export { MODAL_TYPE } from './modals/modalTypes';
export { NotesButton } from './notes/NotesButton';
export { PageLayout } from './pageLayout/PageLayout';
export { Pagination } from './pagination/Pagination';
export { Pagination2 } from './pagination/Pagination2';
export { UserPicture } from './people/UserPicture';
export { ActionsList } from './popovers/menus/ActionsList';
export { ActionsPopover } from './popovers/menus/ActionsPopover';
export { ActionsPopoverSeparator } from './popovers/menus/ActionsPopoverSeparator';
export { FilterActionsPopover } from './popovers/menus/FilterActionsPopover';
export { MenuPopover } from './popovers/menus/MenuPopover';
export { Popover } from './popovers/Popover';
export { SimplePopover } from './popovers/panel/SimplePopover';
export { ContextInfoWithTooltip } from './popovers/tooltips/ContextInfoWithTooltip';
export { Tooltip } from './popovers/tooltips/Tooltip';
export { PopupBody } from './popups/PopupBody';
export { PopupFooter } from './popups/PopupFooter';
export { PopupHeader } from './popups/PopupHeader';
export { PopupPortal } from './popups/PopupPortal';
export { POPUP_WIDTH, PopupWrapper } from './popups/PopupWrapper';
export { SidePanel } from './popups/SidePanel';
export { SidePanelBody, SidePanelFooter, SidePanelHeader } from './popups/SidePanelParts';
export { SidePanelService } from './popups/SidePanelService';
export { ViewPopupService } from './popups/ViewPopupService';
export { AnchorLinksLayout } from './sections/AnchorLinksLayout';
export { ResizePanel } from './sections/ResizePanel';
export { CheckBox } from './selection/CheckBox';
export { CheckBoxControl } from './selection/CheckBoxControl';
export { CheckBoxGroup } from './selection/CheckBoxGroup';
export { Pill } from './selection/Pill';
export { RadioButton } from './selection/RadioButton';
export { RadioButtonControl } from './selection/RadioButtonControl';
export { RadioButtonGroup } from './selection/RadioButtonGroup';
export { RadioButtonGroupControl } from './selection/RadioButtonGroupControl';
export { SelectAllCheckbox } from './selection/SelectAllCheckbox';
export { SelectUnified } from './selection/SelectUnified';
export { SelectControl } from './selection/SelectUnifiedControl';
export { Toggle2 } from './selection/Toggle2';
export { ToggleControl } from './selection/ToggleControl';
export { Week } from './selection/Week';
export { ShareButton } from './share/ShareButton';
export { SimpleTable } from './table/SimpleTable';
export { COLUMN_ALIGNMENT, Table } from './table/Table';
export { TableNoData } from './table/TableNoData';
export { TableWithSearchHighlighting } from './table/withSearchHighlighting';
export { TabsNav } from './tabs/TabsNav';
export { Tab, TabsSet } from './tabs/TabsSet';
export { TextEditor } from './textEditor/TextEditor';
export { withDirtyStateWarning } from './wrappers/withDirtyStateWarning';
export { withPropsConversion } from './wrappers/withPropsConversion';
