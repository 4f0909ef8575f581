import { createContext, type ReactNode, useContext } from 'react';
import { surrounder } from '../../../core/react/wrapper';
import { ContextBaseInputFullWidth, ContextBaseInputTableWidth } from './inputWidthContext';

const LabelHiddenContext = createContext(false);

interface LabelHiddenProps {
  /** If false, the inputs show their labels, as in the first of several equal rows. */
  isHidden?: boolean;
  children?: ReactNode;
}

/** Hides the labels of all inputs in it. Of several equal rows, only the first one shows labels. */
const ContextBaseInputLabelHidden = ({ isHidden = true, children }: LabelHiddenProps) => (
  <LabelHiddenContext value={useContext(LabelHiddenContext) || isHidden}>
    {children}
  </LabelHiddenContext>
);
ContextBaseInputLabelHidden.displayName = 'ContextBaseInputLabelHidden';

export function useIsDisplayLabel(label: ReactNode, isDisplayLabel = true) {
  const isHidden = useContext(LabelHiddenContext);
  return Boolean(label) && !isHidden && isDisplayLabel;
}

const MidEmphasisContext = createContext(false);
export const useIsMidEmphasisView = () => useContext(MidEmphasisContext);

/** Renders all inputs in a component in the less prominent style for reports. */
export const withMidEmphasisView = () =>
  surrounder('withMidEmphasisView', ({ children }) => (
    <MidEmphasisContext value={true}>{children}</MidEmphasisContext>
  ));

/** Wrappers that change the width or the labels of all inputs in them. */
export const BaseInputContext = {
  FullWidth: ContextBaseInputFullWidth,
  TableWidth: ContextBaseInputTableWidth,
  LabelHidden: ContextBaseInputLabelHidden,
};
