import {
  createContext,
  createElement,
  type FunctionComponent,
  type ReactNode,
  useContext,
} from 'react';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type PropsOf } from '../../../core/react/wrapper';
import { ContextBaseInputFullWidth, ContextBaseInputTableWidth } from './inputWidthContext';

const LabelHiddenContext = createContext(false);

/** Hides the labels of all inputs in it: the first of several equal rows has them already. */
export const ContextBaseInputLabelHidden = ({ children }: { children?: ReactNode }) => (
  <LabelHiddenContext value={true}>{children}</LabelHiddenContext>
);
ContextBaseInputLabelHidden.displayName = 'ContextBaseInputLabelHidden';

/** Whether an input draws its label. */
export function useIsDisplayLabel(label: ReactNode, isDisplayLabel = true) {
  const isHidden = useContext(LabelHiddenContext);
  return Boolean(label) && !isHidden && isDisplayLabel;
}

const MidEmphasisContext = createContext(false);
export const useIsMidEmphasisView = () => useContext(MidEmphasisContext);

/** Draws all inputs in a component more quietly, as reports want them. */
export function withMidEmphasisView() {
  return <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer: FunctionComponent<object> = (props) => (
      <MidEmphasisContext value={true}>{createElement(Inner, props)}</MidEmphasisContext>
    );
    Outer.displayName = `withMidEmphasisView(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as FunctionComponent<PropsOf<C>> &
      Omit<C, keyof FunctionComponent>;
  };
}

/** How the surroundings of inputs change them. */
export const BaseInputContext = {
  FullWidth: ContextBaseInputFullWidth,
  TableWidth: ContextBaseInputTableWidth,
  LabelHidden: ContextBaseInputLabelHidden,
};
