import type { ComponentProps, FunctionComponent, ReactNode, Ref } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { PopupCrudLayout } from '../../components/popupLayouts/PopupCrudLayout';
import { PopupWrapper, type PopupWrapperProps } from '../../components/popups/PopupWrapper';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { copyStatics } from '../../core/react/wrapper';
import { FluentForm, type FluentFormProps } from '../form/FluentForm';
import './FluentFormPopup.css';

type HeaderProps = ComponentProps<typeof PopupCrudLayout.Header>;

type RenderedByPopup =
  | 'fluentFormModel'
  | 'onChangeFluentFormModel'
  | 'onAction'
  | 'onRenderForm'
  | 'onRenderWidgetContainer';

export interface FluentFormPopupProps
  extends Omit<FluentFormProps, RenderedByPopup>,
    Partial<Pick<FluentFormProps, 'fluentFormModel' | 'onChangeFluentFormModel'>>,
    Omit<HeaderProps, 'modifiers'> {
  title?: ReactNode;
  /** Renders the buttons below the form. */
  renderToolbar?: () => ReactNode;
  /** Without this callback, the popup has no close button. */
  onClose?: () => void;
  popupWidth?: PopupWrapperProps['width'];
  isMaxHeight?: boolean;
  /** Whether the form has framed sections and a menu that scrolls to them. By default, it has neither. */
  isUseAnchorLinksLayout?: boolean;
  popupBodyRef?: Ref<HTMLDivElement>;
  /** Whether the form for the selected tab is still loading. */
  isLoadingSelectedCategory?: boolean;
  isLoading?: boolean;
  /** A message in place of the form that says why the form is missing. */
  notice?: ReactNode;
  /** Whether the form has the same background as a form below tabs. */
  hasBackgroundColor?: boolean;
  headerModifiers?: HeaderProps['modifiers'];
  onFluentFormAction?: FluentFormProps['onAction'];
}

const ignoreChange = () => {};

/** Makes a popup from the component of a form: `WithFluentFormPopup()(FluentForm)`. */
export const WithFluentFormPopup = () => {
  return <Form extends FunctionComponent<FluentFormProps>>(form: Form) => {
    const Form: FunctionComponent<FluentFormProps> = form;

    function Popup({
      title,
      renderToolbar,
      onClose,
      popupWidth,
      isMaxHeight,
      isUseAnchorLinksLayout = false,
      popupBodyRef,
      categories = [],
      selectedCategoryId,
      onCategoryChange,
      isLoadingSelectedCategory,
      employeeQuickLinksData,
      isRenderEmployeeLinks,
      isRenderNotes,
      linksModel,
      onChangeLinksModel,
      hasBackgroundColor = false,
      headerModifiers,
      isLoading,
      notice,
      fluentFormModel,
      onChangeFluentFormModel = ignoreChange,
      onFluentFormAction,
      ...look
    }: FluentFormPopupProps) {
      const isHidden = look.isFormHidden && !isUseAnchorLinksLayout;
      const content =
        notice ??
        (!fluentFormModel || isLoading || isLoadingSelectedCategory || isHidden ? (
          <Spinner />
        ) : (
          <Form
            {...look}
            // Each tab has a form of its own, even where fields have the same names.
            key={selectedCategoryId}
            fluentFormModel={fluentFormModel}
            onChangeFluentFormModel={onChangeFluentFormModel}
            onAction={onFluentFormAction}
            {...(!isUseAnchorLinksLayout && FLAT)}
          />
        ));
      const hasTabs = Boolean(onCategoryChange && categories.length);
      return (
        <PopupWrapper onClose={onClose} width={popupWidth} isMaxHeight={isMaxHeight}>
          <PopupWrapper.Header title={title} />
          <PopupWrapper.Body noPaddings={isUseAnchorLinksLayout} bodyRef={popupBodyRef}>
            {hasTabs || hasBackgroundColor ? (
              <PopupCrudLayout>
                <PopupCrudLayout.Header
                  categories={categories}
                  selectedCategoryId={selectedCategoryId}
                  onCategoryChange={onCategoryChange}
                  employeeQuickLinksData={employeeQuickLinksData}
                  isRenderEmployeeLinks={isRenderEmployeeLinks}
                  isRenderNotes={isRenderNotes}
                  linksModel={linksModel}
                  onChangeLinksModel={onChangeLinksModel}
                  modifiers={headerModifiers}
                />
                <PopupCrudLayout.Content>{content}</PopupCrudLayout.Content>
              </PopupCrudLayout>
            ) : (
              content
            )}
          </PopupWrapper.Body>
          <PopupWrapper.Footer>{renderToolbar?.()}</PopupWrapper.Footer>
        </PopupWrapper>
      );
    }
    Popup.displayName = `WithFluentFormPopup(${getComponentDisplayName(Form)})`;
    return copyStatics(form, Popup) as typeof Popup & Omit<Form, keyof FunctionComponent>;
  };
};

/** Renders a form's messages and fields, without the frames of its sections. */
const FLAT: Pick<FluentFormProps, 'onRenderForm' | 'onRenderWidgetContainer'> = {
  onRenderForm: ({ renderErrors, renderWidgets }) => (
    <>
      {renderErrors()}
      {renderWidgets()}
    </>
  ),
  onRenderWidgetContainer: ({ renderWidgetContent }) => renderWidgetContent(),
};

export const FluentFormPopup = WithFluentFormPopup()(FluentForm);
