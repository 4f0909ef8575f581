import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { CustomFormErrorSummary, CustomFormField, PageSize } from './customFormTypes';
import { PreviewCanvas } from './PreviewCanvas';
import { usePageZoom } from './usePageZoom';

export interface PreviewPage {
  number: number;
}

export interface PreviewProps {
  /** What is drawn on the page's picture. */
  fields?: readonly CustomFormField[];
  imageUrl?: string;
  /** The document's pages, and the number of the one that is shown. */
  pages?: readonly PreviewPage[];
  selectedIndex?: number;
  onPageSelect?: (number: number) => void;
  /** Marks pages in the list. */
  errors?: Pick<CustomFormErrorSummary, 'pages'>;
  highlightedFieldId?: number;
  /** Content in place of a page's picture, or over it. */
  children?: ReactNode;
  /** Shows that pictures are still loading. */
  isWaitForContentLoaded?: boolean;
  onImagePreviewFailure?: () => void;
  withBackground?: boolean;
  /** A shadow around the page. */
  withPaperEffect?: boolean;
  /** Draws something beside the controls. */
  renderFormExternalLink?: () => ReactNode;
  isMobileOnlyContainer?: boolean;
  isDisabled?: boolean;
}

interface PreviewContainerProps extends PreviewProps {
  /** Of the page in px; content is measured. */
  size?: PageSize;
  /** Called with the field that was tapped. */
  onFiledClick?: (field?: CustomFormField) => void;
  /** Begins at 100% in place of fitting the page into its place. */
  normalizeToFullScale?: boolean;
  ref?: Ref<{ scrollUpToHighlightedField(): void }>;
}

/** One page of a document, as large as one wants it. */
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
