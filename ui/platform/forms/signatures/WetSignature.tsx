/*
 * Renders a box to sign in and hands its wrapper, canvas and `value` to `useSignaturePad`, which
 * sizes the canvas and draws on it. A finished stroke comes back as a picture through `onChange`,
 * while the link below the canvas reports `null`. The owner keeps the value: an empty one wipes
 * the pad, but a picture is taken from the first render alone.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useId, useRef } from 'react';
import { SimpleLink } from '../../components/links/SimpleLink';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useSignaturePad } from './useSignaturePad';
import './WetSignature.css';
import './texts';

export interface WetSignatureProps {
  label?: ReactNode;
  /** The drawn signature: the base64 text of a PNG picture, without the empty edge around it. */
  value?: string | null;
  onChange?: (value: string | null) => void;
  isError?: boolean;
  errorClass?: string;
}

/** A field to sign in with a finger, a pen or the mouse. */
export function WetSignature({
  label,
  value,
  onChange,
  isError = false,
  errorClass,
}: WetSignatureProps) {
  const labelId = useId();
  const wrapper = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const { clear } = useSignaturePad({
    wrapper,
    canvas,
    value,
    onChange: (picture) => onChange?.(picture),
  });
  return (
    <div
      className={classNames('c-signature-canvas-wrapper', useBackgroundModifiers())}
      ref={wrapper}
    >
      <span id={labelId} className="label fld-required">
        {label}
      </span>
      <canvas
        ref={canvas}
        className={classNames('c-signature-canvas', 'no-swipe', isError && errorClass)}
        role="img"
        aria-labelledby={labelId}
      />
      <div className="c-clear-canvas">
        <SimpleLink
          onClick={() => {
            // Emptying the pad ends no stroke, so the pad reports nothing by itself and the owner
            // has to be told here.
            onChange?.(null);
            clear();
          }}
        >
          {localize('core.clearSignature')}
        </SimpleLink>
      </div>
    </div>
  );
}
