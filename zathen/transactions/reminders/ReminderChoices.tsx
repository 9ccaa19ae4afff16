/*
 * Holds the ready-made messages and the delivery types of a reminder, and the two screens that
 * offer them. Both screens are thin wrappers around one generic list, which marks the current
 * choice, hands a new one to the caller's setter and goes back. The chosen value lives with the
 * caller, so nothing is kept here between visits.
 */
import { View } from "react-native";
import { MoreSpacer } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { MessageType } from "~/app/core/schemaEnums";
import { Divider, ListItem, useTheme } from "~/lumbrel/src";

export type QuickMessage = { title: string; text: string };

/**
 * The text is what gets sent and also what quickMessageOf compares, character for character. Two
 * entries with the same text would both be found as the first.
 */
const quickMessages: QuickMessage[] = [
  { title: "ASAP message", text: "Can you please complete your transaction(s) ASAP. Thanks!" },
  { title: "EOD message", text: "Can you please complete your transaction(s) by EOD. Thanks!" },
  { title: "EOW message", text: "Can you please complete your transaction(s) by EOW. Thanks!" },
];

/** The quick message that somebody has taken as it is. */
export const quickMessageOf = (message: string) => quickMessages.find(({ text }) => text === message);

export type DeliveryType = { title: string; value: MessageType };

/**
 * Exported apart from the list so that the message screen can begin with it. Using the same object
 * in both places keeps the default among the choices.
 */
export const pushNotification: DeliveryType = { title: "Push notification", value: MessageType.PUSH };
const deliveryTypes: DeliveryType[] = [
  pushNotification,
  { title: "Email", value: MessageType.EMAIL },
  { title: "Both", value: MessageType.BOTH },
];

type ChoicesProps<Choice> = {
  title: string;
  choices: Choice[];
  chosen?: Choice;
  onChoose(choice: Choice): void;
};

/**
 * Works for any choice with a title. The text is optional and becomes the subtitle, so delivery
 * types show one line and quick messages two.
 */
function Choices<Choice extends { title: string; text?: string }>({
  title,
  choices,
  chosen,
  onChoose,
}: ChoicesProps<Choice>) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  return (
    <View>
      <SubPageHeader title={title} navigationDismiss={goBack} />
      <MoreSpacer.Standard />
      {choices.map((choice) => {
        // Titles are compared, not objects, and they serve as keys too, so they must differ within
        // a list. With nothing chosen, no row is marked.
        const isSelected = choice.title === chosen?.title;
        return (
          <View key={choice.title} style={isSelected && { backgroundColor: colors.successHover }}>
            <ListItem.Normal
              title={choice.title}
              subtitle={choice.text}
              isSelected={isSelected}
              onPressColor={colors.successHover}
              onPress={() => {
                // A row that is already selected can be pressed as well, and still calls onChoose.
                // The message screen relies on that to clear a quick message.
                onChoose(choice);
                goBack();
              }}
            />
            <Divider />
          </View>
        );
      })}
    </View>
  );
}

type ReminderQuickMessagesProps = { quickMessage?: QuickMessage; setQuickMessage(message: QuickMessage): void };

export const ReminderQuickMessages = ({ quickMessage, setQuickMessage }: ReminderQuickMessagesProps) => (
  <Choices title="Quick messages" choices={quickMessages} chosen={quickMessage} onChoose={setQuickMessage} />
);

type ReminderDeliveryTypeProps = { deliveryType: DeliveryType; setDeliveryType(type: DeliveryType): void };

export const ReminderDeliveryType = ({ deliveryType, setDeliveryType }: ReminderDeliveryTypeProps) => (
  <Choices title="Delivery type" choices={deliveryTypes} chosen={deliveryType} onChoose={setDeliveryType} />
);
