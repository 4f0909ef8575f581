export { AiAgentCardWrapper as Display } from './AiAgentCardWrapper';
