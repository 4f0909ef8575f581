import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { CustomFormErrorSummary, CustomFormField, PageSize } from './customFormTypes';
import { PreviewCanvas } from './PreviewCanvas';
import { usePageZoom } from './usePageZoom';

export interface PreviewPage {
  number: number;
}

export interface PreviewProps {
  /** The form's fields, which are rendered on top of the picture of the document's page. */
  fields?: readonly CustomFormField[];
  imageUrl?: string;
  /** The document's pages. `selectedIndex` is the number of the visible one, counted from 1. */
  pages?: readonly PreviewPage[];
  selectedIndex?: number;
  onPageSelect?: (number: number) => void;
  /** The errors by page. The menu of the document's pages marks the pages with errors. */
  errors?: Pick<CustomFormErrorSummary, 'pages'>;
  highlightedFieldId?: number;
  /** Content in place of the picture of the document's page, or over the picture. */
  children?: ReactNode;
  /** Whether a spinner is shown until all pictures of the document's page are loaded. */
  isWaitForContentLoaded?: boolean;
  onImagePreviewFailure?: () => void;
  withBackground?: boolean;
  /** Whether the document's page has a shadow. */
  withPaperEffect?: boolean;
  /** Renders additional content beside the controls for zooming and changing the page. */
  renderFormExternalLink?: () => ReactNode;
  isMobileOnlyContainer?: boolean;
  isDisabled?: boolean;
}

interface PreviewContainerProps extends PreviewProps {
  /** The size of the document's page in px. If there are `children`, their size is measured. */
  size?: PageSize;
  /** Called with the form's field that the user has clicked on the page. */
  onFiledClick?: (field?: CustomFormField) => void;
  /** Whether the document's page starts at 100% zoom instead of being fitted to the available width. */
  normalizeToFullScale?: boolean;
  ref?: Ref<{ scrollUpToHighlightedField(): void }>;
}

/** One page of a document, which the user can zoom. */
export function PreviewContainer({
  size,
  onFiledClick,
  normalizeToFullScale = false,
  ref,
  ...props
}: PreviewContainerProps) {
  const canvas = useRef<HTMLDivElement>(null);
  const wrapper = useRef<HTMLDivElement>(null);
  const [measured, setMeasured] = useState<PageSize>();
  const pageSize = props.children ? (measured ?? size) : size;
  const zoom = usePageZoom(wrapper, pageSize, normalizeToFullScale);

  useImperativeHandle(ref, () => ({
    scrollUpToHighlightedField() {
      const field = canvas.current?.querySelector('.c-preview-field.m-highlighted');
      field?.scrollIntoView({ block: 'center', inline: 'center', behavior: 'smooth' });
    },
  }));

  return (
    <PreviewCanvas
      {...props}
      canvas={canvas}
      wrapper={wrapper}
      zoom={zoom}
      size={pageSize}
      onFieldClick={onFiledClick}
      onMeasure={setMeasured}
    />
  );
}
PreviewContainer.displayName = 'PreviewContainer';
