import { useRef, useState } from 'react';
import { showNoAnswer } from './noAnswer';
import { useIsShown } from './useIsShown';

type Question = { text: string; isOpen: boolean };

/**
 * A text field whose text is looked up on a server. An answer counts only while the text that it is for stands in the
 * field. `look` gives nothing when no server answered; the user is told then and can ask again.
 */
export function useLookup<Answer>(
  look: (text: string) => Promise<Answer | undefined>,
  { firstText = '', onAnswer }: { firstText?: string; onAnswer?: (answer: Answer, text: string) => void } = {},
) {
  const isShown = useIsShown();
  const [text, setText] = useState(firstText);
  const [last, setLast] = useState<{ question: Question; answer?: Answer }>();
  const newestText = useRef(firstText);
  const newestQuestion = useRef<Question | undefined>(firstText ? { text: firstText, isOpen: false } : undefined);
  const current = last?.question.text === text ? last : undefined;

  const change = (typed: string) => {
    newestText.current = typed;
    setText(typed);
  };

  const isAsked = () => newestQuestion.current?.text === newestText.current;

  const lookUp = async () => {
    // A tap on the magnifier also leaves the field, which has just asked.
    if (isAsked() && newestQuestion.current?.isOpen) return;
    const question = { text: newestText.current, isOpen: true };
    newestQuestion.current = question;
    setLast({ question });
    const answer = await look(question.text);
    question.isOpen = false;
    if (newestQuestion.current !== question) return;
    const isMeant = newestText.current === question.text;
    if (answer) {
      setLast({ question, answer });
      if (isMeant) onAnswer?.(answer, question.text);
    } else {
      newestQuestion.current = undefined;
      setLast(undefined);
      if (isMeant && isShown()) showNoAnswer();
    }
  };

  return {
    text,
    change,
    lookUp,
    /** For a field that is left: its text may have been asked about already. */
    lookUpOnce: () => {
      if (!isAsked()) lookUp();
    },
    answer: current?.answer,
    isBusy: current !== undefined && !current.answer,
  };
}
