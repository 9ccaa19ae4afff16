/*
 * Shows QuestionInputField with a full answer, without one, and disabled. The shared settings are
 * spread first, so a prop written on a row would win over them.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { QuestionInputField } from "../QuestionInputField";

export default { title: "Vessra/QuestionInputField" };

const settings = { onPress: logPress, valuePlaceholder: "Select" };

export const Examples = () => (
  <ScrollView>
    <QuestionInputField
      {...settings}
      question="What is the best dessert?"
      value="Ice Cream"
      subValue="Chocolate"
      caption="Caption Text"
    />
    <QuestionInputField {...settings} question="Question with placeholder" />
    <QuestionInputField {...settings} question="Disabled Question" disabled />
  </ScrollView>
);
