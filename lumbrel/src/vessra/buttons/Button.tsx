export { Touchable as Button, type TouchableProps as ButtonProps } from "../../interaction/Touchable";
