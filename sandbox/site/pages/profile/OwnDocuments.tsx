/*
 * Wraps a report of documents with two buttons that open the same popup, once empty and once for
 * the selected rows. The buttons are created outside the component and report back through `tell`,
 * which sets the message above the list. After a successful save, the message appears and the
 * report is refreshed.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, useState } from 'react';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import type { BasicReportContext } from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import { FormReport } from '../../../../ui/platform/reportsFramework/report/FormReport';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { FormMessages } from '../../parts/FormMessages';
import './texts';

const EDIT_DOCUMENT_POPUP = 'EDIT_DOCUMENT_POPUP';

/** The list of the user's documents, with buttons to add a document and to edit the selected ones. */
export function OwnDocuments(props: ComponentProps<typeof FormReport>) {
  const [outcome, setOutcome] = useState('');
  // Built once per mounted list, so the report gets the same array on later renders. This works
  // because React's state setter never changes.
  const [buttons] = useState(() => buildButtons(setOutcome));
  const isNarrow = useIsMobileBreakpoint();
  return (
    <>
      {/* Messages about saved documents stand near the buttons, as the list may begin below the screen. */}
      <FormMessages failures={[]}>
        {outcome && <InlineMessages.Success>{outcome}</InlineMessages.Success>}
      </FormMessages>
      <FormReport {...props} buttons={buttons} isRenderMobileVersion={isNarrow} />
    </>
  );
}

type Tell = (outcome: string) => void;

const buildButtons = (tell: Tell) => [
  {
    id: 'add',
    isStatic: true,
    isIcon: false,
    component: ListPageActionHelper.buildButton({
      label: localize('site.profile.addDocument'),
      onClick: ({ reportContext }) => openDocuments(reportContext, tell),
    }),
  },
  {
    id: 'edit',
    isStatic: true,
    isIcon: false,
    component: ListPageActionHelper.buildButton({
      label: localize('site.profile.editDocuments'),
      isForSelection: true,
      // The selection is read at the time of the click. Its row ids are converted to numbers,
      // which the popup expects: '12' becomes 12.
      onClick: ({ reportContext }) =>
        openDocuments(
          reportContext,
          tell,
          reportContext.getRowSelection().getSelectedRows().map(Number),
        ),
    }),
  },
];

/**
 * Without `documentIds` the popup adds a document; with them it edits those.
 */
function openDocuments(report: BasicReportContext, tell: Tell, documentIds?: number[]) {
  // Removes the message of an earlier save, so it can't be taken for the result of this one.
  tell('');
  // The selection is cleared before the refresh, so the edited rows don't stay selected. A failed
  // refresh is logged, and the success message remains.
  const finish = () => {
    tell(localize(documentIds ? 'site.profile.documentsSaved' : 'site.profile.documentAdded'));
    report.clearSelection();
    report.refreshReport().catch(console.error);
  };
  // The popup's code is loaded on demand, when a button is clicked.
  const loadPopup = async () => {
    const { EditDocumentPopupContainer } = await loadPart(
      import('../../../../ui/platform/app/common/popups/documents/edit/EditDocumentPopupContainer'),
    );
    return (
      <EditDocumentPopupContainer
        fileType="GENERAL"
        documentIds={documentIds}
        onSuccessSave={finish}
      />
    );
  };
  // Receives the promise of the popup and not the finished element, so the call needn't wait for
  // the code.
  showActionPopup(EDIT_DOCUMENT_POPUP, loadPopup(), localize('site.profile.documents'));
}
