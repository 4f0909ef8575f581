import './TypingIndicatorBubble.css';

/** Shows that the support agent is typing. */
export const TypingIndicatorBubble = ({ label }: { label: string }) => (
  <div className="c-typing-indicator-bubble" role="img" aria-label={label} title={label}>
    <span className="c-typing-indicator-bubble__dot" />
    <span className="c-typing-indicator-bubble__dot" />
    <span className="c-typing-indicator-bubble__dot" />
  </div>
);
