import { useState } from "react";
import { Pressable, StyleSheet, Text, TextInput, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Auth } from "../Auth";

export function LoginScreen() {
  const { colors, spacing, typography } = useTheme();
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  const input = [typography.bodyMedium, { color: colors.textPrimary, padding: spacing.spacing2x }];
  return (
    <View style={[styles.screen, { backgroundColor: colors.background, padding: spacing.spacing3x }]}>
      <TextInput aria-label="Email" autoComplete="username" style={input} value={email} onChangeText={setEmail} />
      <TextInput aria-label="Password" secureTextEntry style={input} value={password} onChangeText={setPassword} />
      <Pressable role="button" onPress={() => Auth.stateMachineService.send({ type: "LOGIN", email, password })}>
        <Text style={[typography.labelLarge, { color: colors.textLink }]}>Log in</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, justifyContent: "center" } });
