import type { ComponentProps, FunctionComponent, ReactNode, Ref } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { PopupCrudLayout } from '../../components/popupLayouts/PopupCrudLayout';
import { PopupWrapper, type PopupWrapperProps } from '../../components/popups/PopupWrapper';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { copyStatics } from '../../core/react/wrapper';
import { FluentForm, type FluentFormProps } from '../form/FluentForm';
import './FluentFormPopup.css';

type HeaderProps = ComponentProps<typeof PopupCrudLayout.Header>;

type DrawnByPopup =
  | 'fluentFormModel'
  | 'onChangeFluentFormModel'
  | 'onAction'
  | 'onRenderForm'
  | 'onRenderWidgetContainer';

export interface FluentFormPopupProps
  extends Omit<FluentFormProps, DrawnByPopup>,
    Partial<Pick<FluentFormProps, 'fluentFormModel' | 'onChangeFluentFormModel'>>,
    Omit<HeaderProps, 'modifiers'> {
  title?: ReactNode;
  /** Gives the buttons below the form. */
  renderToolbar?: () => ReactNode;
  /** Adds the close button. */
  onClose?: () => void;
  popupWidth?: PopupWrapperProps['width'];
  isMaxHeight?: boolean;
  /** Keeps the sections, and the menu that jumps to them. */
  isUseAnchorLinksLayout?: boolean;
  popupBodyRef?: Ref<HTMLDivElement>;
  /** While another tab's form is on its way. */
  isLoadingSelectedCategory?: boolean;
  isLoading?: boolean;
  /** Stands in place of the form, and says why there is none. */
  notice?: ReactNode;
  /** Gives the form the surface that it has below tabs. */
  hasBackgroundColor?: boolean;
  headerModifiers?: HeaderProps['modifiers'];
  onFluentFormAction?: FluentFormProps['onAction'];
}

const ignoreChange = () => {};

/** Draws a form as a popup. */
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

/** The messages and the fields, without the frames of sections. */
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
