/*
 * Shows one question with the field its type calls for, and opens the way on once the answer will
 * do. The answer belongs to the parent: fields report a whole new `Answer` through `onAnswer` and
 * draw what comes back. Fields that can follow a choice spread the old answer first, so the choice
 * survives, while the others replace it.
 */
import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { DisputeFormQuestionType } from "~/app/core/schemaEnums";
import {
  CurrencyInputField,
  formatUsCurrency,
  PickerInputField,
  StyledText,
  TextInputField,
  useTheme,
} from "~/lumbrel/src";
import { type Answer, isAnswered, longestText, shouldShowFollowUpComponent } from "./answers";
import { ChoiceList } from "./ChoiceList";
import { DocumentsField } from "./DocumentsField";
import { FormPage } from "./FormPage";
import type { Question } from "./questions";

type QuestionPageProps = {
  question: Question;
  answer: Answer;
  /** The highest amount that can be right. */
  most: number;
  /** What follows isn't known yet. */
  isWaiting: boolean;
  onAnswer(answer: Answer): void;
  onNext(): void;
};

/**
 * `isWaiting` also locks Next, as the answer may be complete while the page after it is still
 * loading.
 */
export const QuestionPage = ({ isWaiting, onNext, ...props }: QuestionPageProps) => (
  <FormPage
    title={props.question.title}
    subtitle={props.question.subtitle}
    disabled={isWaiting || !isAnswered(props.question, props.answer, props.most)}
    onNext={onNext}
  >
    <AnswerField {...props} />
  </FormPage>
);

type FieldProps = Pick<QuestionPageProps, "question" | "answer" | "most" | "onAnswer">;

function AnswerField(props: FieldProps) {
  const { question, answer, most, onAnswer } = props;
  // Types not named here are drawn as a list of choices, with the follow-up below when the chosen
  // one asks for more.
  switch (question.questionType) {
    case DisputeFormQuestionType.AMOUNT:
      // The limit itself is allowed. For an overcharge on a purchase of 5000 cents, `most` is
      // 4999, so 4999 passes and 5000 shows the message. A missing amount counts as 0 here and
      // shows none, but `isAnswered` still holds back a question that isn't optional.
      return (
        <CurrencyInputField.Inline
          title="Amount"
          value={answer.cents}
          validationMessage={(answer.cents ?? 0) > most ? `At most ${formatUsCurrency(most)}` : undefined}
          onChangeCurrency={(cents) => onAnswer({ cents })}
        />
      );
    case DisputeFormQuestionType.DATE:
      return <DateField {...props} label="Select a date" />;
    case DisputeFormQuestionType.FILE:
      return <DocumentsField files={answer.files ?? []} onChange={(files) => onAnswer({ files })} />;
    case DisputeFormQuestionType.TEXT_AREA:
      return <LongText {...props} placeholder="Type answer here" />;
    default:
      return (
        <>
          <ChoiceList
            choices={question.choices}
            chosen={answer.choice}
            onChoose={(choice) => choice !== answer.choice && onAnswer({ choice })} // what was said of the other one goes
          />
          {shouldShowFollowUpComponent(question, answer) && <FollowUp {...props} />}
        </>
      );
  }
}

/** Asks more about the chosen answer. */
function FollowUp(props: FieldProps) {
  const { questionType, boxLabel, boxPlaceholder } = props.question;
  const isDate = questionType === DisputeFormQuestionType.RADIO_DATE;
  // A date without a label gets no title, since its field already says what to do. An empty label
  // isn't replaced by "Description"; it hides the title.
  const title = boxLabel ?? (isDate ? undefined : "Description");
  return (
    <View style={styles.followUp}>
      {!!title && <StyledText.TitleSmallEmphasis style={styles.label}>{title}</StyledText.TitleSmallEmphasis>}
      {isDate ? (
        <DateField {...props} label={boxPlaceholder || "Select a date"} />
      ) : (
        <LongText {...props} placeholder={boxPlaceholder ?? ""} />
      )}
    </View>
  );
}

function DateField({ answer, onAnswer, label }: FieldProps & { label: string }) {
  const choose = () =>
    openScreen("CalendarPicker", {
      startDate: answer.date,
      maxDate: new Date(),
      // After a choice of "Yes", picking a day gives `{ choice: "Yes", date }`. Without the spread
      // the choice would be lost, and this field would vanish with it.
      onDateChange: (date) => onAnswer({ ...answer, date: date?.toDate() }),
    });
  return (
    <PickerInputField label={label} value={answer.date && dayjs(answer.date).format("M-D-YYYY")} onPress={choose} />
  );
}

function LongText({ question, answer, onAnswer, placeholder }: FieldProps & { placeholder: string }) {
  const { colors } = useTheme();
  const { text = "" } = answer;
  // Longer text is not cut off. At 256 characters the counter and the line turn to the danger
  // colour, and `isAnswered` keeps Next locked until the text is back to 255.
  const color = text.length > longestText ? colors.danger : undefined;
  return (
    <>
      <TextInputField.NoLabel
        accessibilityLabel={question.boxLabel ?? question.title}
        multiline
        placeholder={placeholder}
        separatorColor={color}
        value={text}
        onChangeText={(text) => onAnswer({ ...answer, text })}
      />
      <StyledText.LabelSmall color={color} style={styles.label}>
        {`${text.length}/${longestText} characters`}
      </StyledText.LabelSmall>
    </>
  );
}

const styles = StyleSheet.create({
  followUp: { paddingTop: 24 },
  label: { paddingHorizontal: 24, paddingVertical: 8 },
});
