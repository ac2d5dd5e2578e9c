/** Rules of this house for the linter. */
export default {
  meta: { name: "house" },
  rules: {
    "private-by-word": {
      create: (context) => ({
        PropertyDefinition: ({ key }) => refuseHash(context, key),
        MethodDefinition: ({ key }) => refuseHash(context, key),
      }),
    },
  },
};

function refuseHash(context, node) {
  if (node.type === "PrivateIdentifier") context.report({ node, message: "Write `private`, not `#`." });
}
